/*
 * Checks typed addresses and passwords before anything is sent. Each check returns the key of the
 * first problem's text, or undefined when there is none.
 */
import type { StringsOf } from '@/i18n/definePack';
import { isValidEmail } from '@/settings/account/isValidEmail';

import { credentialStrings } from './credentialStrings';

export type CredentialText = keyof StringsOf<typeof credentialStrings>;

const MIN_PASSWORD_LENGTH = 6;

export function checkNewEmail(address: string, confirmation: string): CredentialText | undefined {
  if (!address) return 'ceEmailRequired';
  if (!isValidEmail(address)) return 'ceEmailInvalid';
  return address === confirmation ? undefined : 'ceEmailMismatch';
}

export interface Passwords {
  current: string;
  next: string;
  confirmation: string;
}

/**
 * The step changes only the wording, not the rules.
 */
export function checkPasswords(
  { current, next, confirmation }: Passwords,
  step: 'otp' | 'change',
): CredentialText | undefined {
  if (!current) return step === 'otp' ? 'pwRequiredForOtp' : 'pwRequired';
  // Measured as it is sent: without the blanks at its ends.
  if (next.trim().length < MIN_PASSWORD_LENGTH) return step === 'otp' ? 'pwTooShortForOtp' : 'pwTooShort';
  // Compared untrimmed, so "sunflower" and "sunflower " do not match.
  return next === confirmation ? undefined : 'pwMismatch';
}
