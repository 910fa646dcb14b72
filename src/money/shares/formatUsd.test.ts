/*
 * Checks one value for each way in which `formatUsd` writes an amount.
 */
import { formatUsd } from './formatUsd';

it.each([
  [null, '—'],
  [12.5, '$12.5'],
  [1500, '$1.50K'],
  [2_000_000, '$2.00M'],
])('writes %s as %s', (dollars, text) => {
  expect(formatUsd(dollars)).toBe(text);
});
