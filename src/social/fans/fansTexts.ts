/*
 * Turns server refusals, amounts, dates and counts into the texts that a member reads. Refusals
 * are looked up through `ERRORS`, which maps a server code to the key of a translated string. The
 * count labels take the strings from their caller and choose between the singular and the plural.
 */
import { dotted } from '@/core/format/dotted';
import { money } from '@/core/format/money/money';
import { phoneDate } from '@/core/format/phoneDates';
import { codeText } from '@/core/http/codeText';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { FansLock } from '@/social/post/Post';

import type { CreatorCard } from './CreatorCard';
import { fansStrings } from './fansStrings';

export type FansStrings = StringsOf<typeof fansStrings>;

/** The same in every language. */
export const FANS_NAME = 'Corvanta Fans';

/**
 * Two codes may share one text, as a vesting lock and a low balance do. A message that names both
 * POST_NOT_FOUND and FANS_PRICE_RANGE reads as the latter, which stands earlier here. `as const`
 * keeps the values as literal string keys.
 */
const ERRORS = {
  FANS_DISABLED: 'faNotAvailable',
  INSUFFICIENT_BALANCE: 'faErr_INSUFFICIENT_BALANCE',
  VCVQ_VESTING_LOCKED: 'faErr_INSUFFICIENT_BALANCE',
  PAYMENT_UNAVAILABLE: 'faErr_PAYMENT_UNAVAILABLE',
  FANS_SELF: 'faErr_FANS_SELF',
  FANS_NOT_CREATOR: 'faErr_FANS_NOT_CREATOR',
  FANS_PLAN_INVALID: 'faErr_FANS_PLAN_INVALID',
  FANS_PRICE_RANGE: 'faErr_FANS_PRICE_RANGE',
  FANS_TIP_RANGE: 'faErr_FANS_TIP_RANGE',
  FANS_NOT_PAID_POST: 'faErr_FANS_NOT_PAID_POST',
  FANS_LEGAL_NAME: 'faErr_FANS_LEGAL_NAME',
  FANS_BIRTHDATE: 'faErr_FANS_BIRTHDATE',
  FANS_UNDERAGE: 'faErr_FANS_UNDERAGE',
  FANS_COUNTRY: 'faErr_FANS_COUNTRY',
  FANS_DOCUMENT_REQUIRED: 'faErr_FANS_DOCUMENT_REQUIRED',
  FANS_DOCUMENT_FORMAT: 'faErr_FANS_DOCUMENT_FORMAT',
  FANS_DOCUMENT_TOO_BIG: 'faErr_FANS_DOCUMENT_TOO_BIG',
  FANS_ALREADY_CREATOR: 'faErr_FANS_ALREADY_CREATOR',
  FANS_LOCK_LATER: 'faErr_FANS_LOCK_LATER',
  POST_NOT_FOUND: 'faErr_POST_NOT_FOUND',
} as const;

/**
 * A code counts also in the middle of a longer message; an error without a known code gets the
 * general text.
 */
export const fansError = (error: unknown, strings: FansStrings = getPack(fansStrings)): string =>
  codeText(error, strings, ERRORS, 'within') ?? strings.faErrGeneric;

/** "1,234.50 €", or "1.234,50 €" on an Italian phone, as the dates are. */
export const eur = (amount?: number | null): string => `${money(amount)} €`;

/**
 * An empty text gets the dash too, not just undefined.
 */
export const deviceDate = (time: Date | string | undefined): string => (time ? phoneDate(time) : '—');

export const monthsLabel = (strings: FansStrings, n: number): string =>
  n === 1 ? strings.faMonth1 : fill(strings.faMonthsN, { n });

/** "12 subscribers · 1 exclusive post". */
export const creatorStats = (strings: FansStrings, { subscribers, lockedPosts }: CreatorCard): string =>
  dotted(
    subscribers === 1 ? strings.faSubscriber1 : fill(strings.faSubscribersN, { n: subscribers }),
    lockedPosts === 1 ? strings.faLockedPost1 : fill(strings.faLockedPostsN, { n: lockedPosts }),
  );

export function lockedCount(strings: FansStrings, { media, videos }: FansLock): string {
  // A missing or zero count is worded as one item.
  const n = media || 1;
  if (n === 1) return videos ? strings.faOneVideo : strings.faOnePhoto;
  // Videos among the media turn "photos" into "files", and the number counts both kinds: 3 media
  // with 1 video read as 3 files.
  return fill(videos ? strings.faFiles : strings.faPhotos, { n });
}
