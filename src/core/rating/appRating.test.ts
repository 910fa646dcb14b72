/*
 * Takes one member through the rating rules on a fake clock, where each step builds on what the
 * steps before it stored.
 */
import { markAsked, neverAskAgain, registerAppOpen, shouldAskForReview } from './appRating';

const DAY_MS = 86_400_000;

test('a member is asked from the fourth opening on, at most every 90 days, until they say never', async () => {
  jest.useFakeTimers();
  // The check comes before the count, so it sees 0, 1, 2 and 3 openings.
  for (let opens = 0; opens < 4; opens += 1) {
    expect(await shouldAskForReview()).toBe(false);
    await registerAppOpen();
  }
  expect(await shouldAskForReview()).toBe(true);

  await markAsked();
  jest.advanceTimersByTime(89 * DAY_MS);
  expect(await shouldAskForReview()).toBe(false);
  jest.advanceTimersByTime(DAY_MS);
  expect(await shouldAskForReview()).toBe(true);

  await neverAskAgain();
  expect(await shouldAskForReview()).toBe(false);
  jest.useRealTimers();
});
