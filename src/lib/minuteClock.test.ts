/*
 * Checks that followers share one interval, and that the time is right without any.
 */
import { minuteClock } from './minuteClock';

test('keeps one timer for all its followers, none without them, and never tells an old time', () => {
  jest.useFakeTimers();
  const followers = [jest.fn(), jest.fn()];
  const stops = followers.map(minuteClock.subscribe);
  expect(jest.getTimerCount()).toBe(1);
  jest.advanceTimersByTime(60_000);
  for (const follower of followers) expect(follower.mock.calls).toEqual([[Date.now()]]);

  for (const stop of stops) stop();
  expect(jest.getTimerCount()).toBe(0);
  // No timer runs during this hour, so `get` itself must notice that the stored time is old.
  jest.advanceTimersByTime(3_600_000);
  expect(minuteClock.get()).toBe(Date.now());
});
