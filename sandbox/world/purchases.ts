import type { BankOrder } from '@/money/payments/bank/BankOrder';

import type { Fields } from '../kit/fields.ts';
import { credit, RATES } from './ledger.ts';
import type { Member } from './members.ts';

/** Something paid from outside the balance: priced now, delivered once the money has arrived. */
export interface Purchase extends Pick<
  BankOrder,
  'itemName' | 'amountEur' | 'couponCode' | 'totalVcvq' | 'creditRavud'
> {
  /** Answers `false` when it can no longer be had, and its price went to the balance. */
  deliver: () => unknown;
}

/** By kind. A topic sets its own, which can then be paid by bank transfer and in bitcoin. */
export const purchaseKinds = new Map<string, (me: Member, input: Fields) => Purchase>();

export const toCents = (amount: number) => Number(amount.toFixed(2));

export const inEuro = (dollars: number) => toCents(dollars / RATES.EUR);
export const inRavud = (euros: number) => toCents(euros * RATES.EUR);

export const topUpBalance = (memberId: number, amount: number) =>
  credit(memberId, { kind: 'topup', token: 'rAVUD', amount });
