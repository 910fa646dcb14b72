/*
 * Checks how a pack falls back to English, how `fill` treats placeholders, and what `t` does with
 * a label that is no key.
 */
import { definePack } from './definePack';
import { fill } from './fill';
import { t } from './translator';

/**
 * Italian has a blank `bye` and no `later`, the two kinds of gap that English must fill.
 */
const pack = definePack({
  en: { hello: 'Hello', bye: 'Bye', later: 'Later' },
  it: { hello: 'Ciao', bye: '  ' },
  cn: { hello: '你好' },
});

test('English fills missing and blank texts, key by key', () => {
  expect(pack.in('it')).toEqual({ hello: 'Ciao', bye: 'Bye', later: 'Later' });
  // `toBe` compares identity: the merged table is kept per language, so a second call gives the
  // same object.
  expect(pack.in('it')).toBe(pack.in('it'));
});

// "ZH" is lowered and matched to `cn` by its server form. "fr" is an app language without a table
// here, "pt" is none of the app's, and both end in English.
test.each([
  ['cn', '你好'],
  ['ZH', '你好'],
  ['fr', 'Hello'],
  ['pt', 'Hello'],
  [undefined, 'Hello'],
])('the code %s reads "%s"', (code, hello) => {
  expect(pack.in(code).hello).toBe(hello);
});

// `{toString}` stays because only own keys count as values. In the last row the value's "{b}" and
// "$&" come out literally, since the text is replaced once and by a function.
test.each([
  ['{a} and {{a}}', { a: 0 }, '0 and 0'],
  ['{a} {missing} {toString}', { a: 'x' }, 'x {missing} {toString}'],
  ['{a} {b}', { a: '{b} $&', b: 'y' }, '{b} $& y'],
])('fill("%s")', (text, values, filled) => {
  expect(fill(text, values)).toBe(filled);
});

test('t gives the text of a key, and any other label as it is', () => {
  expect(t('cancel')).toBe('Cancel');
  expect(t('Price: 1.50')).toBe('Price: 1.50');
});
