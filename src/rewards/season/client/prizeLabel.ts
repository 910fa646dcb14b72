/*
 * Names a prize in the member's language. A ready label wins, then a piece of the stage, then the
 * text for the kind, and an unknown kind gets the text for nothing.
 */
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { readNumber } from '@/lib/read';

import type { SeasonOutcome } from './SeasonPrize';
import type { seasonStrings } from './seasonStrings';

const BADGE_DAYS = 7;

type Strings = StringsOf<typeof seasonStrings>;
type AmountOf = (name: string, fallback?: number) => number;

/**
 * A Map finds only its own entries, so a kind such as "constructor" does not hit an inherited
 * property.
 */
const LABELS = new Map<string, (strings: Strings, amountOf: AmountOf) => string>([
  ['vcvq', (strings, amountOf) => fill(strings.k_vcvq, { n: amountOf('amount') })],
  ['usd_bonus', (strings, amountOf) => fill(strings.k_usd_bonus, { n: amountOf('usd') })],
  ['free_shipping', (strings) => strings.k_free_shipping],
  ['meet', (strings, amountOf) => fill(strings.k_meet, { days: amountOf('days') })],
  ['video_ai', (strings, amountOf) => fill(strings.k_video_ai, { n: amountOf('credits') })],
  ['badge', (strings, amountOf) => fill(strings.k_badge, { days: amountOf('days', BADGE_DAYS) })],
  ['piece', (strings) => strings.k_piece],
]);

/** What a prize is called, with its amount. */
export function prizeLabel(strings: Strings, { kind, label, params, piece }: SeasonOutcome): string {
  if (label) return label;
  // A missing amount and 0 both take the fallback, so a badge with 0 days reads as 7.
  const amountOf: AmountOf = (name, fallback = 0) => readNumber(params[name]) || fallback;
  return LABELS.get(piece ? 'piece' : kind)?.(strings, amountOf) ?? strings.k_none;
}
