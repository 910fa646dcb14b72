/*
 * Turns a failed call's error, or a bare code, into text in the member's language. Tables map
 * server codes to keys of the strings, and `codeText` does the lookup. `chatPermError` covers the
 * permission and blocking codes, and `refusalText` tries it before the feature codes. Both give an
 * empty result for an unknown code, so the caller must have its own fallback, whereas
 * `chatFeatureError` ends in a general text.
 */
import { BLOCKING, type KeyByCode } from '@/chat/embed/blockErrorText';
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import type { Strings } from '@/i18n/mainStrings';
import { readNumber, readRecord, readText } from '@/lib/read';

/**
 * Matched as a prefix and kept out of the tables, because the wait is part of the code itself.
 */
const SLOW_MODE = 'CHAT_SLOW_MODE:';

const PERMISSIONS: KeyByCode = {
  CHAT_MUTED: 'gpErrMuted',
  CHAT_ADMINS_ONLY: 'gpErrAdminsOnly',
  CHAT_TEXT_ONLY: 'gpErrTextOnly',
  CHAT_NO_MEDIA: 'gpErrNoMedia',
  CHAT_NO_VOICE: 'gpErrNoVoice',
  CHAT_NO_LINKS: 'gpErrNoLinks',
  CHAT_NO_PERMISSION: 'gpErrNoPermission',
  CHAT_ADMIN_REQUIRED: 'gpErrNoPermission',
  CHAT_NOT_ON_OWNER: 'gpErrOwner',
  CHAT_NOT_ON_ADMIN: 'gpErrAdmin',
  CHAT_USER_BANNED: 'gpErrUserBanned',
  CHAT_BANNED: 'gpErrBanned',
};

const FEATURES: KeyByCode = {
  POLL_INVALID_QUESTION: 'pollErrQuestion',
  POLL_INVALID_OPTIONS: 'pollErrOptions',
  POLL_DUPLICATE_OPTIONS: 'pollDuplicate',
  POLL_INVALID_VOTE: 'pollInvalidVote',
  POLL_SINGLE_CHOICE: 'pollSingleChoice',
  POLL_CLOSED: 'pollClosed',
  POLL_ONLY_AUTHOR: 'pollOnlyAuthor',
  POLL_NOT_FOUND: 'pollNotFound',
  SCHEDULE_INVALID_DATE: 'scheduleInvalidDate',
  SCHEDULE_TOO_SOON: 'scheduleTooSoon',
  SCHEDULE_TOO_FAR: 'scheduleTooFar',
  SCHEDULE_LIMIT_REACHED: 'scheduleLimit',
  SCHEDULE_VIEW_ONCE_NOT_ALLOWED: 'scheduleNoViewOnce',
  SCHEDULE_POLL_EDIT_NOT_ALLOWED: 'schedulePollNoEdit',
  SCHEDULED_NOT_FOUND: 'scheduledNotFound',
  MESSAGE_TOO_LONG: 'messageTooLong',
  VIEW_ONCE_INVALID: 'viewOnceInvalid',
  VIEW_ONCE_ALREADY_OPENED: 'viewOnceAlready',
  VIEW_ONCE_NOT_FOUND: 'viewOnceNotFound',
};

/**
 * The `error` of the answer's body wins, then an `error` on the thrown value itself, and the
 * failure's message comes last.
 */
export function errCode(error: unknown): string {
  const { body, message } = readFailure(error);
  return readText(body.error) ?? readText(readRecord(error).error) ?? message;
}

/** The text of a group-permission, blocking or store code. */
export function chatPermError(code: string | undefined, strings: Strings): string | null {
  // "CHAT_SLOW_MODE:30" loses its first 15 characters, which leaves "30" for `n`. A rest that
  // holds no number shows as 0.
  if (code?.startsWith(SLOW_MODE))
    return fill(strings.gpSlowWait, { n: readNumber(code.slice(SLOW_MODE.length)) ?? 0 });
  return codeText(code, strings, PERMISSIONS) ?? codeText(code, strings, BLOCKING) ?? null;
}

/** Why the server did not take a message, where it says so. */
export function refusalText(error: unknown, strings: Strings): string | undefined {
  const { code, serverMessage } = readFailure(error);
  // Either field may hold a known code. `code` stands first, so its text wins when both are known.
  const texts = [code, serverMessage].map(
    (said) => chatPermError(said, strings) ?? codeText(said, strings, FEATURES),
  );
  return texts.find(Boolean);
}

/** The text of a failed poll, schedule or view-once call, given its error or its code. */
export function chatFeatureError(errorOrCode: unknown, strings: Strings): string {
  return codeText(errCode(errorOrCode), strings, FEATURES) ?? strings.somethingWrong;
}
