/*
 * Checks the split into whole parts: 1441.1 minutes are a day, a minute and 6 seconds, and
 * negative or NaN input gives zeros.
 */
import { splitTime } from './splitTime';

test.each([
  [90, { d: 0, h: 1, m: 30, s: 0 }],
  [1441.1, { d: 1, h: 0, m: 1, s: 6 }],
  [-5, { d: 0, h: 0, m: 0, s: 0 }],
  [NaN, { d: 0, h: 0, m: 0, s: 0 }],
])('splits %d minutes', (minutes, parts) => expect(splitTime(minutes * 60_000)).toEqual(parts));
