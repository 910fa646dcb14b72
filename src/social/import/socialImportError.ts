import { codeOf } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { readRecord, readText } from '@/lib/read';

import type { importStrings } from './importStrings';
import { PLATFORM_LABEL } from './platforms';

type Strings = StringsOf<typeof importStrings>;

/** In the order in which they are looked for. */
const TEXT_KEYS: readonly [code: string, key: keyof Strings][] = [
  ['SOCIAL_DISABLED', 'simErrDisabled'],
  ['SOCIAL_PLATFORM_DISABLED', 'simErrDisabled'],
  ['SOCIAL_BAD_LINK', 'simErrBadLink'],
  ['SOCIAL_WRONG_PLATFORM', 'simErrWrongPlatform'],
  ['SOCIAL_NOT_VERIFIED', 'simErrNotVerified'],
  ['SOCIAL_NOT_LINKED', 'simErrNotVerified'],
  ['SOCIAL_NOT_OWNER', 'simErrNotOwner'],
  ['SOCIAL_RIGHTS_REQUIRED', 'simErrRights'],
  ['SOCIAL_ALREADY_IMPORTED', 'simErrAlready'],
  ['SOCIAL_LIMIT', 'simErrLimit'],
  ['SOCIAL_RATE_LIMIT', 'simErrRate'],
  ['SOCIAL_UNAVAILABLE', 'simErrUnavailable'],
  ['SOCIAL_BUSY', 'simErrBusy'],
  ['SOCIAL_NO_MEDIA', 'simErrNoMedia'],
  ['SOCIAL_MEDIA_TOO_LARGE', 'simErrTooLarge'],
  ['SOCIAL_VIDEO_TOO_LONG', 'simErrTooLong'],
  ['SOCIAL_CODE_NOT_FOUND', 'simErrCodeNotFound'],
  ['SOCIAL_CODE_EXPIRED', 'simErrCodeExpired'],
  ['SOCIAL_USERNAME_TAKEN', 'simErrTaken'],
  ['SOCIAL_BAD_USERNAME', 'simErrBadUsername'],
  ['SOCIAL_NEED_POST_LINK', 'simErrNeedLink'],
  ['SOCIAL_PREVIEW_NOT_FOUND', 'simErrPreviewGone'],
  ['SOCIAL_PREVIEW_EXPIRED', 'simErrPreviewGone'],
];
const NETWORK_REASONS = new Set(['bio_network', 'post_network']);

const argOf = (error: unknown, name: string) => readText(readRecord(readRecord(error).args)[name]) ?? '';

export const needsPostLink = (error: unknown) => codeOf(error) === 'SOCIAL_NEED_POST_LINK';

const bioBlocked = (error: unknown) => needsPostLink(error) && argOf(error, 'reason') === 'bio_blocked';

function textKey(error: unknown, platform: string): keyof Strings {
  const code = codeOf(error);
  const key = TEXT_KEYS.find(([known]) => code.includes(known))?.[1];
  if (bioBlocked(error)) return platform === 'tiktok' ? 'simErrBioBlockedTiktok' : 'simErrBioBlockedIg';
  if (key === 'simErrNotOwner' && argOf(error, 'author') && argOf(error, 'expected'))
    return 'simErrNotOwnerWho';
  if (code === 'SOCIAL_PROFILE_NOT_FOUND') return 'simErrProfileNotFound';
  if (key === 'simErrBusy' && NETWORK_REASONS.has(argOf(error, 'reason'))) return 'simErrBusyVerify';
  return key ?? 'simErrGeneric';
}

export function socialImportError(error: unknown, strings: Strings, askedPlatform = ''): string {
  const platform = argOf(error, 'platform') || askedPlatform;
  return fill(strings[textKey(error, platform)], {
    platform: lookUp(PLATFORM_LABEL, platform) ?? platform,
    code: argOf(error, 'code'),
    author: argOf(error, 'author'),
    expected: argOf(error, 'expected'),
    username: argOf(error, 'username'),
  });
}
