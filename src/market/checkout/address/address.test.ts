/*
 * Checks the pure parts of the address form: matching region names, finding problems, and merging
 * a found or saved address into what is already typed. The cases share one valid form and two
 * countries, and each changes only what it is about.
 */
import { EMPTY_FORM, applyFound, applySaved, toAddressBody } from './AddressForm';
import { matchState } from './matchState';
import { problemsOf } from './problemsOf';

const region = (id: string, name: string, code = '') => ({ id, name, code });
const SARDINIA = region('11', 'Sardinia Island', 'SAR');
/**
 * The first region has a name in another script, which normalises to an empty key. It stands first
 * so that a match on empty text would show up as a wrong id 10.
 */
const ITALY = {
  ...region('1', 'Italy', 'IT'),
  State: [region('10', '東京都'), SARDINIA, region('12', 'Lombardy'), region('13', 'Cote d Azur')],
};
const FRANCE = { ...region('2', 'France', 'FR'), State: [region('21', 'Bretagne')] };
const FORM = {
  firstName: 'Ava',
  lastName: 'Ré',
  address: 'Via Roma 1',
  city: 'Olbia',
  PostalCode: '07026',
  phoneCode: '39',
  phoneNumber: '123 456',
  country: ITALY,
  region: SARDINIA,
};

// "Côte-d'Azur" and "Cote d Azur" both become "cotedazur", "sar" equals a code, and "sardinia" is
// part of "sardiniaisland". Neither "lombardia" nor "lombardy" contains the other, so nothing
// matches.
it.each([
  ["Côte-d'Azur", '13'],
  ['sar', '11'],
  ['Sardinia', '11'],
  ['Lombardia', undefined],
])('matches the region %j', (name, id) => expect(matchState(ITALY.State, '', name)?.id).toBe(id));

it.each([
  [{}, {}],
  [{ lastName: 'É.' }, { lastName: 'Enter your full surname, not just the initial' }],
  [
    { region: undefined, city: '' },
    { region: 'Choose the region', city: 'Enter the city' },
  ],
  [{ region: undefined, country: { ...FRANCE, State: [] } }, {}],
  [{ phoneNumber: '+39 123' }, { phoneNumber: 'Enter a phone number for the courier' }],
])('checks the form with %j', (changes, problems) =>
  expect(problemsOf({ ...FORM, ...changes })).toEqual(problems),
);

it('drops the old region when the position lies in another country', () => {
  // The lower-case "fr" has to find the code FR, while the empty street and postcode must leave
  // the typed ones in place.
  const found = { line1: '', city: 'Paris', postcode: '', countryCode: 'fr', state: 'Nowhere', province: '' };
  expect(applyFound(FORM, found, [ITALY, FRANCE])).toEqual({
    ...FORM,
    city: 'Paris',
    country: FRANCE,
    region: undefined,
  });
});

it('finds a saved address’s country by its region', () => {
  const saved = { ...toAddressBody(FORM), id: '7', phoneCode: '+39' };
  // France comes first in the list, so Italy can only be chosen through its region 11.
  expect(applySaved(EMPTY_FORM, saved, [FRANCE, ITALY])).toEqual({
    ...FORM,
    phoneNumber: '123456',
    savedId: '7',
  });
});

it.each([
  ['keeps the country that was picked for', EMPTY_FORM, ITALY],
  ['keeps it at a second tap on', FORM, ITALY],
  [
    'does not take the country of another saved address for',
    { ...FORM, address: 'Via Po 2', savedId: '7' },
    undefined,
  ],
  ['does not take it where that one was changed first for', { ...FORM, address: 'Via Po 2b' }, undefined],
])('%s a saved address that names none', (_, form, country) => {
  const saved = { ...toAddressBody(FORM), id: '8', stateId: undefined };
  expect(applySaved({ ...form, country: ITALY }, saved, [FRANCE, ITALY]).country).toBe(country);
});
