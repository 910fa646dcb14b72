/*
 * Shows an order's status as a coloured pill, with the raw status word when the strings have no
 * label for it.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { StatusPill, type PillTone } from '@/money/payments/StatusPill';

import { bankStrings } from './bankStrings';

/**
 * Pending, processing and unknown statuses have no entry and take the pill's own default tone.
 */
const TONES = new Map<string, PillTone>([
  ['paid', 'paid'],
  ['cancelled', 'closed'],
  ['expired', 'lapsed'],
]);

export function BankOrderStatusPill({ status }: { status: string }) {
  const s = usePack(bankStrings);
  return <StatusPill label={lookUp(s, `btoStatus_${status}`) ?? status} tone={TONES.get(status)} />;
}
