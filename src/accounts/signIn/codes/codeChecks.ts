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

interface Ways {
  /** Without an answer the code may be used up: says so, and how to go on. */
  ifLost: string;
  /** How to get another code. The service refuses one that has run out like a wrong one. */
  ifOld: string;
}

function reasonOf(error: unknown, { ifLost, ifOld }: Ways) {
  // The service has not looked at the code.
  if (readFailure(error).status === TOO_MANY_REQUESTS) return getStrings().magicLinkRateLimited;
  return isRefusal(error) ? `Check the code and try again.\n${ifOld}` : ifLost;
}

/** A code counts once, and not for long. */
export function alertCodeRefused(error: unknown, ways: Ways) {
  showAlert({ title: "That didn't work", message: reasonOf(error, ways) });
}
