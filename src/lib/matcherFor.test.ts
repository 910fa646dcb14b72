/*
 * Checks what `matcherFor` treats as the same text, and what it must keep apart.
 */
import { matcherFor } from './matcherFor';

it.each([
  ['jose nunez', 'José  Núñez'],
  ['JOSÉ', 'jose'],
  ['sofia ', 'Sofia'],
  ['@sofia', 'sofia'],
  ['coeur', 'Mon Cœur'],
  ['guinea bissau', 'Guinea-Bissau'],
  ['loreal', 'L’Oréal'],
  ["l'oreal", 'L’Oréal'],
  ['strasse', 'Große Straße'],
  ['istanbul', 'İstanbul'],
  ['isik', 'Işık'],
  ['еж', 'Ёжик'],
  ['احمد', 'أَحْمَد'],
  ['ألمانيا', 'المانيا'],
  ['फर', 'फ़र'],
  ['ｔｏｋｙｏ', 'Tokyo'],
  ['한', '한국'],
])('finds with "%s" the row "%s"', (search, text) => {
  // One fitting text is enough, whatever empty or missing ones stand beside it.
  expect(matcherFor(search)('', undefined, text)).toBe(true);
});

it.each([
  ['a blank search', '  ', true],
  ['an accent alone', '\u0301', false],
  ['an apostrophe alone', '’', false],
  ['another vowel sign', 'की', false],
  ['letters that no text holds', 'mario', false],
])('answers %s with %s', (_name, search, fits) => {
  // A lone accent folds to nothing and is then sought as typed, which the folded "MARIAS" does not
  // hold.
  expect(matcherFor(search)('María’s', 'का')).toBe(fits);
});
