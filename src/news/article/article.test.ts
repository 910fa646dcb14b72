/*
 * Pins down the pure helpers behind the article page: splitting sources from the text, writing
 * dates and sizing files. They are called directly, with no rendering and no server. The expected
 * values mark the edges of each rule.
 */
import { heightOf } from './ArticleFile';
import { formatDate } from './formatDate';
import { splitContentSources } from './splitContentSources';

it('takes the last lines with addresses for sources, and leaves the rest in the text', () => {
  const content = [
    'See https://middle.example first.',
    'The end.',
    '',
    'Agency — https://www.agency.example/1',
    'https://press.example/a?b',
    'Read https://more.example for more',
  ].join('\r\n');

  // "The end." is the last line without an address, so the block of sources starts after it and
  // the first address stays in the text. The line ending in "for more" lies in the block but
  // doesn't end with its address, so it returns to the body.
  expect(splitContentSources(content)).toEqual({
    body: 'See https://middle.example first.\nThe end.\n\nRead https://more.example for more',
    sources: [
      { label: 'Agency', url: 'https://www.agency.example/1', host: 'agency.example' },
      { label: '', url: 'https://press.example/a?b', host: 'press.example' },
    ],
  });
  expect(splitContentSources('https://only.example')).toMatchObject({ body: '', sources: [{}] });
});

it('leaves a last paragraph that ends with an address whole, and lists the address too', () => {
  // Some 117 characters stand before the address, over the 80 that a label may have. That makes it
  // a sentence rather than a labelled source.
  const paragraph = `${'The ferry runs every hour. '.repeat(4)}Its times: https://ferry.example/times.`;
  expect(splitContentSources(`It is back.\n\n${paragraph}\n\nAgency (https://agency.example)`)).toEqual({
    body: `It is back.\n\n${paragraph}`,
    sources: [
      { label: '', url: 'https://ferry.example/times', host: 'ferry.example' },
      { label: 'Agency', url: 'https://agency.example', host: 'agency.example' },
    ],
  });
});

it('writes dates in the app language, with Latin digits', () => {
  expect(formatDate('2026-10-15T08:05:00Z', 'it')).toContain('15 ottobre 2026');
  expect(formatDate('2026-10-15T08:05:00Z', 'ar')).toContain('2026');
  expect(formatDate('soon', 'en')).toBe('');
});

it('keeps a tall photo within the page', () => {
  expect(heightOf({ width: 1000, height: 3000 }, 328)).toBeCloseTo(524.8);
  expect(heightOf({}, 328)).toBe(246);
  // 328 × 0.1 gives 32.8, which is raised to the least height.
  expect(heightOf({ width: 3000, height: 300 }, 328)).toBe(160);
});
