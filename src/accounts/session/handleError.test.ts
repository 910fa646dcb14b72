/*
 * Feeds made-up 400 answers through `readFailure` into `handleError` and expects exactly one toast
 * for each code.
 */
import { readFailure } from '@/core/http/readFailure';
import { device } from '@/testing/device';

import { handleError } from './handleError';

// The "constructor" row guards the lookup: a plain object would find an inherited function under
// that key, while the Map finds nothing and the code itself is shown.
test.each([
  ['PASSWORD_WRONG', 'The username or password you entered is incorrect. Please try again.'],
  ['IP_BLOCKED', 'Access temporarily blocked. Contact support@corvanta.example'],
  ['USERNAME_RESERVED', 'This username is reserved. Please choose another one.'],
  ['constructor', 'constructor'],
  [undefined, 'An unexpected error occurred. Please try again later'],
])('the refusal %s reads "%s"', (error, text) => {
  handleError(readFailure({ response: { status: 400, data: { error } } }));
  expect(device.toasts).toEqual([text]);
});
