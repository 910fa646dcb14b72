/*
 * Checks cuts around joined characters, counted in code units: the family takes 11, so after `a`
 * it fits in 12 but not in 9.
 */
import { cutText } from './cutText';

test.each([
  ['short', 8, 'short'],
  ['plain text', 5, 'plain'],
  ['ab🎉cd', 3, 'ab'],
  ['ab🎉cd', 4, 'ab🎉'],
  ['a👨‍👩‍👧‍👦b', 9, 'a'],
  ['a👨‍👩‍👧‍👦b', 12, 'a👨‍👩‍👧‍👦'],
  ['a👍🏽b', 3, 'a'],
  ['a❤️b', 2, 'a'],
  ['🇮🇹🇫🇷', 6, '🇮🇹'],
  ['🏴󠁧󠁢󠁳󠁣󠁴󠁿🎉', 15, '🏴󠁧󠁢󠁳󠁣󠁴󠁿'],
  ['cafe\u0301s', 4, 'caf'],
  ['हिन्दी', 3, 'हि'],
  [`a${'\u0301'.repeat(9)}`, 3, 'a\u0301\u0301'],
])('%j cut to %i reads %j', (text, max, start) => {
  expect(cutText(text, max)).toBe(start);
});
