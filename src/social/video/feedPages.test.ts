import { placeOf } from './feedPages';

it.each([
  [[], 0, ['a', 'b'], 0],
  [['a', 'b'], 1, ['a', 'ad', 'b'], 2],
  [['a', 'ad', 'b'], 1, ['a', 'b'], 1],
  [['a', 'b'], 1, ['a'], 0],
])('from %j, page %i, to %j it stays at page %i', (before, index, after, place) => {
  expect(placeOf(before, index, after)).toBe(place);
});
