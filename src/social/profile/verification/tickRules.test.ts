/*
 * Pins the rounding of totals and of days left.
 */
import { daysLeft, totalFor } from './tickRules';

// In binary 1.005 * 100 is 100.49999999999999, which plain rounding would turn into 1.00.
test.each([
  [2.5, 12, 30],
  [0.333, 2, 0.67],
  [1.005, 1, 1.01],
])('%p a week for %p weeks costs %p', (price, weeks, total) => {
  expect(totalFor(price, weeks)).toBe(total);
});

test('a begun day counts, and a past end leaves none', () => {
  // The first end is 25 hours away, hence 2 days.
  const now = Date.parse('2026-03-01T12:00:00Z');
  expect([daysLeft('2026-03-02T13:00:00Z', now), daysLeft('2026-02-01', now)]).toEqual([2, 0]);
});
