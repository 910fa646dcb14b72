/*
 * Shows a payment's state as a coloured pill. A state without a translation appears as its raw
 * word, and one without an entry in TONES, such as "open", gets no tone.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { type PillTone, StatusPill } from '@/money/payments/StatusPill';

import { cardPayStrings } from './cardPayStrings';

const TONES = new Map<string, PillTone>([
  ['credited', 'paid'],
  ['expired', 'lapsed'],
  ['failed', 'lapsed'],
  ['review', 'held'],
]);

export function StatePill({ state }: { state: string }) {
  const strings = usePack(cardPayStrings);
  return <StatusPill large label={lookUp(strings, `spState_${state}`) ?? state} tone={TONES.get(state)} />;
}
