import { getURLFromString } from '@/core/links/getURLFromString';
import { firstUrl, prettyUrl } from '@/social/post/links/webAddresses';
import { langName } from '@/social/post/translation/langName';

import { collapseText, withoutAddresses } from './textRules';

test.each([
  ['one two three', 7, undefined, 'one two...'],
  ['hi @[Ann Lee](42) there', 6, undefined, 'hi @[Ann Lee](42)...'],
  ['see https://a.example/long/path now', 12, undefined, 'see https://a.example/long/path...'],
  ['https://a.example/long/path and more', 9, 'short', 'https://a.example/long/path and...'],
  ['see www.a.example/long/path now', 12, undefined, 'see www.a.example/long/path...'],
  ['see Https://a.example/long now', 12, undefined, 'see Https://a.example/long...'],
])('%j cut at %i with the short link %s is %j', (text, limit, shortLink, collapsed) => {
  expect(collapseText(text, limit, shortLink)).toBe(collapsed);
});

test('a preview card takes the addresses out of the text above it', () => {
  expect(withoutAddresses('Read https://a.example \nand http://b.example')).toBe('Read\nand');
});

test('posts and chats find addresses differently', () => {
  const text = '(HTTP://a.example) or https://www.b.example/x.';
  expect(firstUrl(text)).toBe('HTTP://a.example');
  expect(getURLFromString(text)).toBe('https://www.b.example/x.');
  expect(prettyUrl(getURLFromString(text))).toBe('b.example');
});

test('a language keeps its own name where the phone has no others', () => {
  expect(langName('en', 'it', '?')).toBe('Inglese');
  const names = jest.spyOn(Intl, 'DisplayNames').mockImplementation(() => {
    throw new TypeError('undefined cannot be used as a constructor');
  });
  expect(['cn', 'sw', 'other'].map((code) => langName(code, 'it', '?'))).toEqual(['中文', 'sw', '?']);
  names.mockRestore();
});
