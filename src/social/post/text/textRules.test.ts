/*
 * Pins down how addresses are found, kept whole, shortened and removed in post text, and how a
 * language is named. The tables feed one text per row through the rules, and an expected
 * `undefined` in the second table means that the text comes back unchanged.
 */
import { getURLFromString } from '@/core/links/getURLFromString';
import { firstUrl, prettyUrl } from '@/social/post/links/webAddresses';
import { langName } from '@/social/post/translation/langName';
import { parseRichText } from '@/ui/text/parseRichText';

import { collapseText, withoutAddress } from './textRules';

// In the third row the address starts at 4 and is 27 long, so the cut moves from 12 to 31. In the
// fourth, 27 characters count as 5, so a limit of 9 also becomes 31, which leaves room for " and".
test.each([
  ['one two three', 7, undefined, 'one two...'],
  ['hi @[Ann Lee](42) there', 6, undefined, 'hi @[Ann Lee](42)...'],
  ['see https://a.example/long/path now', 12, undefined, 'see https://a.example/long/path...'],
  ['https://a.example/long/path and more', 9, 'short', 'https://a.example/long/path and...'],
  ['see www.a.example/long/path now', 12, undefined, 'see www.a.example/long/path...'],
  ['see Https://a.example/long now', 12, undefined, 'see Https://a.example/long...'],
  ['see https://a.example/long', 12, undefined, 'see https://a.example/long'],
])('%j cut at %i with the short link %s is %j', (text, limit, shortLink, collapsed) => {
  expect(collapseText(text, limit, shortLink)).toBe(collapsed);
});

// Two addresses, brackets around one, or an address other than the card's each leave the text
// alone.
test.each([
  ['Read https://a.example/x \nand tell', 'Read\nand tell'],
  ['Tickets: https://a.example/x Map: https://a.example/map', undefined],
  ['Baked (https://a.example/x), see you!', undefined],
  ['My song, and https://b.example', undefined],
])('above the card of https://a.example/x, %j loses only what the card shows', (text, shown = text) => {
  expect(withoutAddress(text, 'https://a.example/x')).toBe(shown);
});

// `firstUrl` accepts the upper-case scheme, while `getURLFromString` passes over it to the second
// address and drops the final full stop.
test('posts and chats find addresses differently', () => {
  const text = '(HTTP://a.example) or https://www.b.example/x.';
  expect(firstUrl(text)).toBe('HTTP://a.example');
  expect(getURLFromString(text)).toBe('https://www.b.example/x');
  expect(prettyUrl(getURLFromString(text))).toBe('b.example');
});

// Brackets that belong to an address stay, while the ones around it go.
test.each([
  ['https://a.example/today, see you!', 'https://a.example/today'],
  ['Bread (https://a.example/dough).', 'https://a.example/dough'],
  ['(see https://a.example/Word_(thing))', 'https://a.example/Word_(thing)'],
  ['«https://a.example/L’Aquila’s_(x)/b?q=1»', 'https://a.example/L’Aquila’s_(x)/b?q=1'],
  ['看https://a.example/茶，很好', 'https://a.example/茶'],
  ['في https://a.example/شاي؟', 'https://a.example/شاي'],
])('the address in %j ends where the sentence goes on', (text, address) => {
  expect([getURLFromString(text), firstUrl(text)]).toEqual([address, address]);
  expect(parseRichText(text)).toContainEqual({ kind: 'link', text: address, url: address });
});

test('a language keeps its own name where the phone has no others', () => {
  expect(langName('en', 'it', '?')).toBe('Inglese');
  // Throwing from the constructor sends `langName` into its catch branch.
  const names = jest.spyOn(Intl, 'DisplayNames').mockImplementation(() => {
    throw new TypeError('undefined cannot be used as a constructor');
  });
  // "cn" is in the table of own names, "sw" is not and comes back as its code, and "other" takes
  // the fallback.
  expect(['cn', 'sw', 'other'].map((code) => langName(code, 'it', '?'))).toEqual(['中文', 'sw', '?']);
  names.mockRestore();
});
