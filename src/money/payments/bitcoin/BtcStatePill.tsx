/*
 * Shows the state of a bitcoin invoice as a coloured pill, with its label from btcStateLabel and
 * its tone from the map below.
 */
import { usePack } from '@/i18n/usePack';
import { StatusPill, type PillTone } from '@/money/payments/StatusPill';

import { btcStrings } from './btcStrings';
import { btcStateLabel } from './invoiceTexts';

/**
 * States that are not listed, such as "open" and "processing", pass an undefined tone to
 * StatusPill.
 */
const TONES = new Map<string, PillTone>([
  ['credited', 'paid'],
  ['partial_credited', 'paid'],
  ['expired', 'lapsed'],
  ['invalid', 'lapsed'],
  ['review', 'held'],
  ['refunded', 'closed'],
]);

export function BtcStatePill({ state }: { state: string }) {
  const s = usePack(btcStrings);
  return <StatusPill label={btcStateLabel(state, s)} tone={TONES.get(state)} />;
}
