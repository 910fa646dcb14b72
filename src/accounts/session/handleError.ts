import type { Failure } from '@/core/http/readFailure';
import { env } from '@/env';
import { lookUp } from '@/i18n/lookUp';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { toast } from '@/ui/toast';

const WRONG_CREDENTIALS = 'The username or password you entered is incorrect. Please try again.';
const UNEXPECTED = 'An unexpected error occurred. Please try again later';

const SHORT_TEXTS = {
  EMAIL_OR_PASSWORD_WRONG: WRONG_CREDENTIALS,
  EMAIL_EXISTS: 'The email address is already in use. Try logging in instead.',
  EMAIL_NOT_EXIST: 'Email does not exist',
  USERNAME_EXISTS: 'The username is taken. Please choose a different one',
  SERVER_INTERNAL_ERROR: UNEXPECTED,
  PASSWORD_WRONG: WRONG_CREDENTIALS,
};

function longTexts() {
  const strings = getStrings();
  return {
    IP_BLOCKED: `Access temporarily blocked. Contact ${env.supportEmail}`,
    EMAIL_SEND_RATE_LIMITED: strings.errEmailSendRateLimited,
    EMAIL_DISPOSABLE: strings.errEmailDisposable,
    EMAIL_ALIAS_NOT_ALLOWED: strings.errEmailAlias,
    EMAIL_DOMAIN_INVALID: strings.errEmailDomainInvalid,
    EMAIL_DOMAIN_RESERVED: strings.errEmailDomainReserved,
    USERNAME_RESERVED: strings.errUsernameReserved,
    LOGIN_TOO_MANY_ATTEMPTS: strings.errLoginTooManyAttempts,
    IOS_WEB_ONLY: `Available on ${env.webHost}`,
  };
}

/** Tells the member why a sign-in, a sign-up or a profile update was refused. */
export function handleError(failure?: Failure) {
  const code = readText(failure?.body.error) ?? '';
  const longText = lookUp(longTexts(), code);
  if (longText) toast.show(longText, toast.LONG);
  else toast.show(lookUp(SHORT_TEXTS, code) ?? (code || UNEXPECTED), toast.SHORT);
}
