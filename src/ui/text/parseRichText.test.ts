/*
 * Checks which runs `parseRichText` makes tappable, comparing only those that are not plain.
 */
import { parseRichText } from './parseRichText';

// `@[Ann](../me)` yields nothing, since its id is not all digits, and `#café-bar` gives a hashtag
// that ends at the hyphen.
test.each([
  ['hi @[Ann (7)](42)!', [{ kind: 'mention', text: '@Ann (7)', id: '42' }]],
  ['@[Ann](../me)', []],
  [
    '#[sea](3) #café-bar',
    [
      { kind: 'hashtag', text: '#sea', name: 'sea' },
      { kind: 'hashtag', text: '#café', name: 'café' },
    ],
  ],
  [
    'See https://a.example/x#top, or (www.b.example).',
    [
      { kind: 'link', text: 'https://a.example/x#top', url: 'https://a.example/x#top' },
      { kind: 'link', text: 'www.b.example', url: 'https://www.b.example' },
    ],
  ],
  ['javascript:alert(1) awww.no', []],
])('finds what can be tapped in "%s"', (text, runs) => {
  expect(parseRichText(text).filter((run) => run.kind !== 'plain')).toEqual(runs);
});
