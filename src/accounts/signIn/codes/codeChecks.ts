import { Keyboard } from 'react-native';

import { isRefusal, readFailure } from '@/core/http/readFailure';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';

/** Puts the keyboard away, and tells the member when digits are missing. */
export function requireWholeCode(code: string, length: number): boolean {
  Keyboard.dismiss();
  if (code.length < length)
    showAlert({ title: 'Almost there', message: `Enter all ${length} digits of the code.` });
  return code.length >= length;
}

const TOO_MANY_REQUESTS = 429;

function reasonOf(error: unknown, ifLost: string) {
  // The service has not looked at the code.
  if (readFailure(error).status === TOO_MANY_REQUESTS) return getStrings().magicLinkRateLimited;
  return isRefusal(error) ? 'Check the code and try again.' : ifLost;
}

/** A code counts once. Without an answer it may be used up: `ifLost` says so, and how to go on. */
export function alertCodeRefused(error: unknown, ifLost: string) {
  showAlert({ title: "That didn't work", message: reasonOf(error, ifLost) });
}
