/*
 * Checks `cleanText` on tags, entities, unclosed blocks and whitespace, and bounds its running
 * time on long malformed input.
 */
import { cleanText } from './cleanText';

it.each([
  ['A<br/>B<li>x</li>&amp;lt;', 'A\nB\n• x\n&lt;'],
  ['<ul><li>a</li><li>b</li></ul>', '• a\n\n• b'],
  ['&#x41;&#65;&#1114112;&NBSP;&lt;b&gt;', 'AA <b>'],
  ['a< SCRIPT x>1<style>2</ script >b<style>3</style>c<script>d', 'abcd'],
  ['a \t <BR> \n\n\n b   c <link> 1 < 2', 'a\n\nb c 1 < 2'],
  [null, ''],
])('reads %j as %j', (html, text) => expect(cleanText(html)).toBe(text));

// Pieces repeat 200,000 times, so work that grew with the square of the length would overrun the
// limit.
it.each(['<', '<li ', '<script>', '<script ', ' '])('stays fast on a flood of %j', (piece) => {
  const startedAt = performance.now();
  cleanText(`<br${piece.repeat(200_000)}x`);
  expect(performance.now() - startedAt).toBeLessThan(3000);
});
