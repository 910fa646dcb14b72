/*
 * Checks how countries are read from free input, named in the app's languages, taken from a locale
 * and found by a search. The cases run against the real country data, without mocks.
 */
import { countryLabel } from '@/news/embed/countryLabel';

import { countryOptions, matchCountry } from './countryOptions';
import { regionFromLocale } from './regionFromLocale';
import { toIso2 } from './toIso2';

// "Regno Unito" is found through its alias REGNOUNITO, and "ITA" through the three-letter codes.
// "XX" has the form of a code but belongs to no country, so it gives null.
it.each([
  [' fr ', 'FR'],
  ['uk', 'GB'],
  ['España', 'ES'],
  ['Regno Unito', 'GB'],
  ['ITA', 'IT'],
  ['XX', null],
  ['12', null],
  ['', null],
  [{}, null],
])('reads %j as %j', (value, code) => {
  expect(toIso2(value)).toBe(code);
});

it('names a country in every app language', () => {
  expect(countryLabel('Germania', 'en')).toBe('Germany');
  expect(countryLabel('DE', 'it')).toBe('Germania');
  expect(countryLabel('DE', 'cn')).toBe('德国');
  expect(countryLabel('XX', 'it')).toBe('XX');
  expect(countryLabel(null, 'it')).toBe('');
});

it.each([
  ['zh-Hans-CN', 'CN'],
  ['en_US@calendar', 'US'],
  ['en', null],
])('finds the country of %s', (locale, code) => {
  expect(regionFromLocale(locale)).toBe(code);
});

// The Italian query goes through Latin keys. The other three leave an empty key and are matched
// against the shown name instead.
it.each([
  ['it', 'germ', ['DE']],
  ['ru', 'германия', ['DE']],
  ['cn', '德国', ['DE']],
  ['ar', 'ألمانيا', ['DE']],
])('finds a country in %s by "%s"', (language, query, codes) => {
  const found = countryOptions(language).filter((option) => matchCountry(option, query));
  expect(found.map(({ code }) => code)).toEqual(codes);
});

it('matches every country without a letter to look for', () => {
  const options = countryOptions('en');
  expect(options.filter((option) => matchCountry(option, ' !'))).toHaveLength(options.length);
});
