/*
 * Rows cover case and outer spaces, a near miss, and an empty setting, which matches nothing.
 */
import { isReviewAddress } from './isReviewAddress';

test.each([
  [' REVIEW@example.com ', 'Review@example.com', true],
  ['review@example.co', 'review@example.com', false],
  ['', '', false],
])('"%s" against the setting "%s": %s', (typed, setting, isReview) => {
  expect(isReviewAddress(typed, setting)).toBe(isReview);
});
