/*
 * Checks one real date and three texts that must stay as typed.
 */
import { sinceText } from './sinceText';

test.each([
  ['2021-02-28', 'February 28, 2021'],
  ['2021-02-30', '2021-02-30'],
  ['2019', '2019'],
  ['our first summer', 'our first summer'],
])('writes %s as %s', (since, text) => expect(sinceText(since, 'en')).toBe(text));
