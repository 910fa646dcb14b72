/*
 * Gives Sofia two active business accounts and a closed one, and everybody else an empty list.
 */
import type { BankBusinessItem } from '@/money/bank/client/BankBusiness';

import type { Wire } from '../../kit/Wire.ts';
import { idOf } from '../members.ts';

/**
 * Ids 1 and 2 also pick the purses that seedEuros fills, so keep them in step.
 */
const SOFIAS: Wire<BankBusinessItem>[] = [
  {
    id: 1,
    status: 'active',
    tradeName: 'Marino Ceramics',
    legalName: 'Sofia Marino S.r.l.',
    reference: 'CVB200001',
  },
  { id: 2, status: 'active', tradeName: '', legalName: 'Bottega Marino S.a.s.', reference: 'CVB200002' },
  { id: 3, status: 'closed', tradeName: 'Old Kiln', legalName: 'Old Kiln S.r.l.', reference: '' },
];

export const businessesOf = (memberId: number) => (memberId === idOf('sofia') ? SOFIAS : []);
