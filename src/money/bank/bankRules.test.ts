/*
 * Checks the rules behind the bank pages without a sandbox: how amounts, errors, tariffs and fees
 * are worded, how typed amounts and limits are read, and what the searches find. Tables of input
 * and expected output carry the wording and parsing cases, so a new case there is one more row.
 * The sentences expected are English, while euro amounts have a decimal comma.
 */
import { cleanAmountInput } from '@/lib/amount';

import { feeReference } from './account/feeReference';
import { findTransactions } from './account/findTransactions';
import { litItem } from './bar/barItems';
import { groupPan, mmYY } from './cards/faces/cardTexts';
import { parseLimit } from './cards/parseLimit';
import type { BankTransaction } from './client/BankAccount';
import { BankError } from './client/bankApi';
import type { Tariff } from './client/BankConsents';
import { tariffText } from './consents/tariffText';
import { errText } from './kit/errText';
import { eur } from './kit/eur';
import { getT } from './kit/useT';
import { findCountries } from './opening/findCountries';
import { amountOf, isAmountUnclear } from './transfer/transferRules';

const t = getT();

// 1.005 has no exact binary form and lies slightly below its written value, so it rounds down to
// 1,00. 999.999 carries over and gains the dot for thousands, and text that is no number reads as
// zero.
it.each([
  [1234567.891, '1.234.567,89 €'],
  [-12.5, '-12,50 €'],
  [999.999, '1.000,00 €'],
  [1.005, '1,00 €'],
  ['abc', '0,00 €'],
])('writes %p as %s', (value, text) => expect(eur(value)).toBe(text));

// Only a known code gets a sentence of its own; an unknown code, a lost connection and a missing
// error share the general one.
it.each([
  [new BankError('BANK_IBAN_INVALID'), 'This IBAN isn’t valid. Check it and try again.'],
  [new BankError('SOMETHING_ELSE'), 'Something went wrong. Try again.'],
  [new BankError('Network Error', { kind: 'offline' }), 'Something went wrong. Try again.'],
  [undefined, 'Something went wrong. Try again.'],
])('words the failure %p', (error, text) => expect(errText(t, error)).toBe(text));

// Each row overrides a tariff of zeros. A minimum alone already keeps it from reading "Free", and
// a minimum equal to the fixed part, as in the third row, is left out.
it.each<[Partial<Tariff>, string]>([
  [{}, 'Free'],
  [{ pct: 0.5, min: 2, max: 20 }, '0,5% (min 2,00 €, max 20,00 €)'],
  [{ pct: 1, fixed: 0.25, min: 0.25, floor: { pct: 0, fixed: 1 } }, '0,25 € + 1% (at least 1,00 €)'],
  [{ min: 1 }, '0% (min 1,00 €)'],
  [{ extra: { pct: 1.75, fixed: 0 } }, '0% + issuer cost 1,75%'],
])('writes the tariff %j', (tariff, text) =>
  expect(tariffText({ operation: 'card_fx', pct: 0, fixed: 0, min: 0, ...tariff }, t)).toBe(text),
);

/**
 * Starts from an executed fee of 2 €, so a test names only the fields it is about.
 */
const row = (details: Partial<BankTransaction>): BankTransaction => ({
  id: '1',
  direction: 'out',
  kind: 'fee',
  status: 'executed',
  createdAt: '2025-03-15T10:00:00Z',
  amount: 2,
  ...details,
});

it.each([
  ['Attivazione conto CorvantaPay (recupero)', 'CorvantaPay account activation (recovered)'],
  ['Canone mensile marzo 2025', 'Monthly account fee · March 2025'],
  ['Canone mensile ultimo 2025', 'Canone mensile ultimo 2025'],
])('words the fee "%s"', (reference, text) => {
  expect(feeReference(t, row({ reference }))).toBe(text);
  // The same text on another kind of movement stays untouched: the kind decides, not the wording
  // alone.
  expect(feeReference(t, row({ reference, kind: 'sepa' }))).toBe(reference);
});

it('finds movements by name, reference and IBAN', () => {
  const rows = [
    row({ id: '1', counterpartyName: 'Kenji Tanaka' }),
    row({ id: '2', reference: 'Rent' }),
    row({ id: '3', counterpartyIban: 'IT40S0542811101000000123456' }),
  ];
  const found = (query: string) => findTransactions(rows, query).map(({ id }) => id);
  // The spaced, lower-case "it40 s054" finds an IBAN stored without blanks, and a query of one
  // blank filters nothing out.
  expect(['kenji', 'RENT', 'it40 s054', ' '].map(found)).toEqual([['1'], ['2'], ['3'], ['1', '2', '3']]);
});

// "1.500" is the bank's own way to write 1500, and must never send 1.50.
it.each([
  ['1,5', 1.5, false],
  ['12.34', 12.34, false],
  ['1.500', 0, true],
  ['1.250,00', 0, true],
  ['0.004', 0, true],
  ['1.2.3', 0, true],
  ['.', 0, false],
])('takes the typed amount %s as %d, and as unclear: %p', (text, amount, isUnclear) => {
  // An unclear amount comes back as 0, so it can't pass for some other sum. A lone point is 0 too,
  // but doesn't count as unclear.
  const typed = cleanAmountInput(text);
  expect([amountOf(typed), isAmountUnclear(typed)]).toEqual([amount, isUnclear]);
});

// An open sheet wins over the page, so `overview` with `ops` open lights `ops`. The `transfer`
// page lights it with no sheet open.
it('lights the item of an open sheet, and More for the statements', () => {
  expect([
    litItem('overview', 'ops'),
    litItem('statements', undefined),
    litItem('transfer', undefined),
  ]).toEqual(['ops', 'more', 'ops']);
});

it('finds countries by code and by name', () => {
  expect(findCountries(' it ', 'en').some(({ code }) => code === 'IT')).toBe(true);
  expect(findCountries('germany', 'en').map(({ code }) => code)).toEqual(['DE']);
  expect(findCountries('turquia', 'es').map(({ code }) => code)).toEqual(['TR']);
  // A single letter fits many names, and the result stops at eight. The cases above show that
  // outer blanks, case and missing accents don't matter.
  expect(findCountries('a', 'en')).toHaveLength(8);
});

// The bank's own way to write a limit and a decimal point both count; what could be either does not.
it.each([
  ['1.500,50', 1500.5],
  ['١٥٠٠٫٥', 1500.5],
  ['1500.5', 1500.5],
  ['1,5', 1.5],
  ['0', 0],
  ['1.500', undefined],
  ['1,500,00', undefined],
  ['.5', undefined],
  ['', undefined],
])('reads the limit "%s" as %p', (typed, limit) => expect(parseLimit(typed)).toBe(limit));

// Fifteen digits leave a last group of three, and two blanks part the groups. A year given as 2029
// or as 29 prints the same.
it('prints a card number in groups, and an expiry in four digits', () => {
  expect(groupPan('1234 5678 9012 345')).toBe('1234  5678  9012  345');
  expect([mmYY({ expMonth: 3, expYear: 2029 }), mmYY({ expMonth: 3, expYear: 29 })]).toEqual([
    '03/29',
    '03/29',
  ]);
});
