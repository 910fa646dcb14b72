/*
 * Checks the age limits of 13 and 120 to the very day, days that do not exist, and the dashes a
 * typed date gets.
 */
import { ageFromBirth, isValidBirthDate, typedBirthDate } from './birthDate';

/**
 * Pinned, so that the ages stay the same: whoever has the birthday tomorrow still counts as 12.
 */
const now = new Date('2026-04-15T10:00:00Z');

it.each([
  ['2013-04-15', 13, true],
  ['2013-04-16', 12, false],
  ['1906-04-15', 120, true],
  ['1905-04-15', 121, false],
  ['2001-02-31', undefined, false],
  ['2001-13-01', undefined, false],
  ['2001-0', undefined, false],
  ['', undefined, true],
])('reads "%s" as %p years', (text, age, isValid) => {
  expect(ageFromBirth(text, now)).toBe(age);
  expect(isValidBirthDate(text, now)).toBe(isValid);
});

it('writes the dashes while the digits are typed', () => {
  expect(['2001', '20010', '2001-04-', '200104159x'].map(typedBirthDate)).toEqual([
    '2001',
    '2001-0',
    '2001-04',
    '2001-04-15',
  ]);
});
