/*
 * Checks how the streak grows, holds or starts again, by writing a count and a date to the fake
 * storage, moving the clock and switching the app between background and active.
 */
import { device } from '@/testing/device';

import { dailyStreak, recordAppOpen, watchDailyStreak } from './dailyStreak';

const { values } = device.storage;

// Months count from zero, so this is 1 January, five minutes past midnight local time.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 1, 0, 5) }));
afterEach(() => jest.useRealTimers());

function openedBefore(count: string, date: string) {
  values.set('@cvrq_daily_streak', count);
  values.set('@cvrq_daily_streak_last_open', date);
}

// The same day keeps 5, the day before makes it 6, and a gap or an unreadable date gives 1. An
// unreadable count is taken as 1, so yesterday makes it 2.
it.each([
  ['5', '2026-01-01', 5],
  ['5', '2025-12-31', 6],
  ['5', '2025-12-30', 1],
  ['5', 'some day', 1],
  ['none', '2025-12-31', 2],
])('turns a count of %s, last opened on %s, into %d', async (count, date, streak) => {
  openedBefore(count, date);
  await recordAppOpen();
  expect(dailyStreak.get()).toBe(streak);
  expect(values.get('@cvrq_daily_streak')).toBe(String(streak));
  expect(values.get('@cvrq_daily_streak_last_open')).toBe('2026-01-01');
});

it('counts the days on which an app that was never closed is looked at', async () => {
  openedBefore('5', '2025-12-31');
  const stop = watchDailyStreak();
  // Day 1 comes twice and adds once: 6, 6, 7, 8.
  for (const day of [1, 1, 2, 3]) {
    jest.setSystemTime(new Date(2026, 0, day, 9));
    device.app.setState('background');
    device.app.setState('active');
    await jest.runAllTimersAsync();
  }
  expect(dailyStreak.get()).toBe(8);
  stop();
});

it('counts the day on which an app that was open across midnight is left', async () => {
  openedBefore('5', '2025-12-31');
  const stop = watchDailyStreak();
  // Leaving on 1 January stores 6 under that date. Without it, the return on 2 January would find
  // a gap of two days and start again at 1.
  device.app.setState('background');
  await jest.runAllTimersAsync();
  jest.setSystemTime(new Date(2026, 0, 2, 9));
  device.app.setState('active');
  await jest.runAllTimersAsync();
  expect(dailyStreak.get()).toBe(7);
  stop();
});
