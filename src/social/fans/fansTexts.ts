import { money } from '@/core/format/money/money';
import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { phoneDate } from '@/money/balance/phoneDates';
import type { FansLock } from '@/social/post/Post';

import { fansStrings } from './fansStrings';

export type FansStrings = StringsOf<typeof fansStrings>;

/** The same in every language. */
export const FANS_NAME = 'Corvanta Fans';

/** In the order in which they are looked for. */
const ERROR_CODES = [
  'INSUFFICIENT_BALANCE',
  'PAYMENT_UNAVAILABLE',
  'FANS_SELF',
  'FANS_NOT_CREATOR',
  'FANS_PLAN_INVALID',
  'FANS_PRICE_RANGE',
  'FANS_TIP_RANGE',
  'FANS_NOT_PAID_POST',
  'FANS_LEGAL_NAME',
  'FANS_BIRTHDATE',
  'FANS_UNDERAGE',
  'FANS_COUNTRY',
  'FANS_DOCUMENT_REQUIRED',
  'FANS_DOCUMENT_FORMAT',
  'FANS_DOCUMENT_TOO_BIG',
  'FANS_ALREADY_CREATOR',
  'POST_NOT_FOUND',
] as const;

export function fansError(error: unknown, strings: FansStrings = getPack(fansStrings)): string {
  const said = codeOf(error);
  if (said.includes('FANS_DISABLED')) return strings.faNotAvailable;
  const code = ERROR_CODES.find((known) => said.includes(known));
  return code ? strings[`faErr_${code}`] : strings.faErrGeneric;
}

/** "1,234.50 €", or "1.234,50 €" on an Italian phone, as the dates are. */
export const eur = (amount?: number | null): string => `${money(amount)} €`;

export const deviceDate = (time: Date | string | undefined): string => (time ? phoneDate(time) : '—');

export const monthsLabel = (strings: FansStrings, n: number): string =>
  n === 1 ? strings.faMonth1 : fill(strings.faMonthsN, { n });

export function lockedCount(strings: FansStrings, { media, videos }: FansLock): string {
  const n = media || 1;
  if (n === 1) return videos ? strings.faOneVideo : strings.faOnePhoto;
  return fill(videos ? strings.faFiles : strings.faPhotos, { n });
}
