/*
 * Checks the helpers of the kit as plain functions, without rendering anything: error texts, the
 * swap to school texts, and the names and initials shown for people and companies.
 */
import { CorvInError } from '@/jobs/client/corvinApi';

import { companyInitials } from './CompanyLogo';
import { corvinErrorText } from './corvinErrorText';
import { corvinStrings } from './corvinStrings';
import { fullName } from './fullName';
import { stringsForKind } from './useCorvInStrings';

const strings = corvinStrings.in('en');

it('words only the codes of the section', () => {
  const failure = (code: string, args = {}) => new CorvInError(code, { code, body: { args } });
  expect(corvinErrorText(strings, failure('CIN_JOB_CLOSED'))).toBe('This job takes no more applications');
  expect(corvinErrorText(strings, failure('CIN_CLAIM_CODE_INVALID', { attemptsLeft: 2 }))).toContain('2');
  // The prefix lets this code through to the lookup, but no text is found, so the caller's own
  // fallback is used.
  expect(corvinErrorText(strings, failure('CIN_UNHEARD_OF'), 'Not saved')).toBe('Not saved');
  // Without the CIN_ prefix nothing is looked up, and with no fallback given the general error
  // text answers.
  expect(corvinErrorText(strings, failure('brand'))).toBe('Something went wrong');
});

it('speaks of a school on a school’s page, in every language', () => {
  // Without a kind the very same object comes back, not a copy.
  expect(stringsForKind(strings)).toBe(strings);
  const school = stringsForKind(corvinStrings.in('it'), 'school');
  expect(school.CIN_COMPANY_NOT_FOUND).toBe(corvinStrings.in('it').CIN_SCHOOL_NOT_FOUND);
  for (const text of Object.values(school)) expect(text).toBeTruthy();
});

it('names people and companies by what is known of them', () => {
  expect(['Acme ', 'Blue Sky Labs', ' '].map(companyInitials)).toEqual(['AC', 'BS', '?']);
  expect([{ firstName: ' ', username: 'ana' }, { lastName: 'Kim' }, undefined].map(fullName)).toEqual([
    '@ana',
    'Kim',
    '',
  ]);
});
