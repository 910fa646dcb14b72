/*
 * Turns failed credential requests into toasts. A known error code picks its own text, and other
 * failures get a text made from the outcome and a fallback for the action. Texts are looked up
 * when the toast is shown, so they follow the language of that moment.
 */
import { handleError } from '@/accounts/session/handleError';
import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { readNumber, readRecord } from '@/lib/read';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import type { CredentialText } from './credentialChecks';
import { credentialStrings } from './credentialStrings';

/**
 * Codes passed on to the session's error handler. The type admits undefined so that a failure
 * without a code can be looked up; it is not in the set and goes on to the texts below.
 */
const SIGN_IN_CODES = new Set<string | undefined>([
  'EMAIL_SEND_RATE_LIMITED',
  'EMAIL_DISPOSABLE',
  'EMAIL_ALIAS_NOT_ALLOWED',
  'EMAIL_DOMAIN_INVALID',
  'EMAIL_DOMAIN_RESERVED',
  'USERNAME_RESERVED',
]);

const EMAIL_OTP_REFUSALS = {
  EMAIL_EXISTS: 'ceEmailExists',
  CURRENT_EMAIL_CODE_INVALID: 'ceCodeInvalid',
  CURRENT_EMAIL_CODE_EXPIRED: 'ceCodeExpired',
  CURRENT_PASSWORD_OR_CODE_REQUIRED: 'ceEnterCurrentCode',
  CURRENT_PASSWORD_INCORRECT: 'cePasswordIncorrect',
  EMAIL_NOT_EXIST: 'ceEmailUnknown',
} as const;

export const tell = (text: CredentialText) => toast.show(getPack(credentialStrings)[text]);

/**
 * The code's text comes first; outcomeText is asked only when codeText gives nothing.
 */
function tellByCode(error: unknown, texts: Record<string, CredentialText>, otherwise: CredentialText) {
  const strings = getPack(credentialStrings);
  toast.show(codeText(error, strings, texts) ?? outcomeText(error, strings[otherwise]));
}

export function tellEmailOtpFailure(error: unknown) {
  const failure = readFailure(error);
  if (SIGN_IN_CODES.has(failure.code)) return handleError(failure);

  const attemptsLeft = readNumber(readRecord(failure.body.args).attemptsLeft);
  // With 2 attempts left the text is filled with 2, and 0 is told as well because only undefined
  // is ruled out. Without a number the table below gives the plain text for a wrong code.
  if (failure.code === 'CURRENT_EMAIL_CODE_INVALID' && attemptsLeft !== undefined)
    return toast.show(fill(getPack(credentialStrings).ceCodeAttempts, { n: attemptsLeft }));
  tellByCode(error, EMAIL_OTP_REFUSALS, 'ceOtpFailed');
}

export const tellEmailFailure = (error: unknown) =>
  tellByCode(error, { INVALID_OTP: 'otpInvalid' }, 'ceFailed');

/**
 * The same OTP refusal as for an email change, plus the one for a wrong current password.
 */
export const tellPasswordFailure = (error: unknown) =>
  tellByCode(error, { INVALID_OTP: 'otpInvalid', CURRENT_PASSWORD_INCORRECT: 'pwIncorrect' }, 'pwFailed');
