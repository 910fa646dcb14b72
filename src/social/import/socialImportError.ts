/*
 * Turns a failed social import call into a text for the user. A closer text, chosen by code and
 * arguments, wins over the table's text for the code, and a generic one covers what neither knows.
 * The chosen text is then filled with the names that the error carries.
 */
import { codeText } from '@/core/http/codeText';
import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { readRecord, readText } from '@/lib/read';

import type { importStrings } from './importStrings';
import { PLATFORM_LABEL } from './platforms';

type Strings = StringsOf<typeof importStrings>;

const TEXTS = {
  SOCIAL_DISABLED: 'simErrDisabled',
  SOCIAL_PLATFORM_DISABLED: 'simErrDisabled',
  SOCIAL_BAD_LINK: 'simErrBadLink',
  SOCIAL_WRONG_PLATFORM: 'simErrWrongPlatform',
  SOCIAL_NOT_VERIFIED: 'simErrNotVerified',
  SOCIAL_NOT_LINKED: 'simErrNotVerified',
  SOCIAL_NOT_OWNER: 'simErrNotOwner',
  SOCIAL_RIGHTS_REQUIRED: 'simErrRights',
  SOCIAL_ALREADY_IMPORTED: 'simErrAlready',
  SOCIAL_LIMIT: 'simErrLimit',
  SOCIAL_RATE_LIMIT: 'simErrRate',
  SOCIAL_UNAVAILABLE: 'simErrUnavailable',
  SOCIAL_BUSY: 'simErrBusy',
  SOCIAL_NO_MEDIA: 'simErrNoMedia',
  SOCIAL_MEDIA_TOO_LARGE: 'simErrTooLarge',
  SOCIAL_VIDEO_TOO_LONG: 'simErrTooLong',
  SOCIAL_CODE_NOT_FOUND: 'simErrCodeNotFound',
  SOCIAL_CODE_EXPIRED: 'simErrCodeExpired',
  SOCIAL_USERNAME_TAKEN: 'simErrTaken',
  SOCIAL_BAD_USERNAME: 'simErrBadUsername',
  SOCIAL_NEED_POST_LINK: 'simErrNeedLink',
  SOCIAL_PREVIEW_NOT_FOUND: 'simErrPreviewGone',
  SOCIAL_PREVIEW_EXPIRED: 'simErrPreviewGone',
} as const;
const NETWORK_REASONS = new Set(['bio_network', 'post_network']);

/**
 * Gives an empty text for a missing argument, which the conditions below can test as false.
 */
const argOf = (error: unknown, name: string) => readText(readRecord(readRecord(error).args)[name]) ?? '';

export const needsPostLink = (error: unknown) => codeOf(error) === 'SOCIAL_NEED_POST_LINK';

const bioBlocked = (error: unknown) => needsPostLink(error) && argOf(error, 'reason') === 'bio_blocked';

/** A text that says more than the code's own. */
function closerKey(error: unknown, platform: string): keyof Strings | undefined {
  const code = codeOf(error);
  // Every platform but tiktok gets the Ig text, an empty one included.
  if (bioBlocked(error)) return platform === 'tiktok' ? 'simErrBioBlockedTiktok' : 'simErrBioBlockedIg';
  // This text names both accounts, so when either argument is missing the plain simErrNotOwner is
  // used.
  if (code.includes('SOCIAL_NOT_OWNER') && argOf(error, 'author') && argOf(error, 'expected'))
    return 'simErrNotOwnerWho';
  if (code === 'SOCIAL_PROFILE_NOT_FOUND') return 'simErrProfileNotFound';
  return code.includes('SOCIAL_BUSY') && NETWORK_REASONS.has(argOf(error, 'reason'))
    ? 'simErrBusyVerify'
    : undefined;
}

export function socialImportError(error: unknown, strings: Strings, askedPlatform = ''): string {
  // A missing argument is an empty text, so `||` is needed here; `??` would never reach
  // askedPlatform.
  const platform = argOf(error, 'platform') || askedPlatform;
  const key = closerKey(error, platform);
  // With 'within' a code is also found inside a longer one: X_SOCIAL_BUSY_2 gets simErrBusy.
  const text = key ? strings[key] : codeText(error, strings, TEXTS, 'within');
  // A platform without a label appears under its raw name.
  return fill(text ?? strings.simErrGeneric, {
    platform: lookUp(PLATFORM_LABEL, platform) ?? platform,
    code: argOf(error, 'code'),
    author: argOf(error, 'author'),
    expected: argOf(error, 'expected'),
    username: argOf(error, 'username'),
  });
}
