/*
 * Each row gives the page ids before, the index in view, the ids after and the index expected.
 */
import { placeOf } from './feedPages';

it.each([
  [[], 0, ['a', 'b'], 0],
  [['a', 'b'], 1, ['a', 'ad 1', 'b'], 2],
  [['a', 'ad 1', 'b'], 1, ['a', 'b'], 1],
  [['a', 'b'], 1, ['a'], 0],
  [['a', 'ad 1', 'b', 'c'], 0, ['b', 'ad 1', 'c'], 0],
])('from %j, page %i, to %j it stays at page %i', (before, index, after, place) => {
  expect(placeOf(before, index, after)).toBe(place);
});
