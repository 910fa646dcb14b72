/*
 * Turns the error code of a failed request into one toast. Each known code maps to a function that
 * shows its text, and a code outside the table is put into words by `plainWords`. `isKnownError`
 * looks in the same table, so callers can ask first and use another message when the app has none
 * of its own.
 */
import type { Failure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';
import { env } from '@/env';
import type { StringKey } from '@/i18n/mainStrings';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { toast } from '@/ui/toast';

const WRONG_CREDENTIALS = 'The username or password you entered is incorrect. Please try again.';
const UNEXPECTED = 'An unexpected error occurred. Please try again later';

/**
 * These helpers return a function instead of showing the toast at once, so building the table
 * shows nothing.
 */
const short = (text: string) => () => toast.show(text, toast.SHORT);
const long = (text: string) => () => toast.show(text, toast.LONG);
/**
 * The string is looked up when the toast is shown, not when the module loads, so it follows the
 * language in use by then.
 */
const translated = (key: StringKey) => () => toast.show(getStrings()[key], toast.LONG);

/** The refusals that the app knows, each with its toast. */
const ErrorCodes = {
  EMAIL_OR_PASSWORD_WRONG: short(WRONG_CREDENTIALS),
  EMAIL_EXISTS: short('The email address is already in use. Try logging in instead.'),
  EMAIL_NOT_EXIST: short('Email does not exist'),
  USERNAME_EXISTS: short('The username is taken. Please choose a different one'),
  SERVER_INTERNAL_ERROR: short(UNEXPECTED),
  stale_session: short(UNEXPECTED),
  missing_token: short(UNEXPECTED),
  PASSWORD_WRONG: short(WRONG_CREDENTIALS),
  IP_BLOCKED: long(`Access temporarily blocked. Contact ${env.supportEmail}`),
  EMAIL_SEND_RATE_LIMITED: translated('errEmailSendRateLimited'),
  EMAIL_DISPOSABLE: translated('errEmailDisposable'),
  EMAIL_ALIAS_NOT_ALLOWED: translated('errEmailAlias'),
  EMAIL_DOMAIN_INVALID: translated('errEmailDomainInvalid'),
  EMAIL_DOMAIN_RESERVED: translated('errEmailDomainReserved'),
  USERNAME_RESERVED: translated('errUsernameReserved'),
  LOGIN_TOO_MANY_ATTEMPTS: translated('errLoginTooManyAttempts'),
  IOS_WEB_ONLY: long(`Available on ${env.webHost}`),
};

/**
 * A Map holds only the keys listed above. With a plain object, a code such as "constructor" would
 * match an inherited member.
 */
const TOAST_BY_CODE = new Map(Object.entries(ErrorCodes));

/** Whether the app has words of its own for a refusal. */
export const isKnownError = (failure: Failure) => TOAST_BY_CODE.has(readText(failure.body.error) ?? '');

/** Tells the member why a sign-in, a sign-up or a profile update was refused. */
export function handleError(failure?: Failure) {
  const code = readText(failure?.body.error) ?? '';
  // `short` wraps the fallback in a function too, so `tell` can be called either way. Without a
  // readable code the toast is the `UNEXPECTED` text.
  const tell = TOAST_BY_CODE.get(code) ?? short(plainWords(code, UNEXPECTED));
  tell();
}
