import { device } from '@/testing/device';

import { getStreak, recordAppOpen } from './dailyStreak';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 0, 1, 0, 5) }));
afterEach(() => jest.useRealTimers());

it.each([
  ['5', '2026-01-01', 5],
  ['5', '2025-12-31', 6],
  ['5', '2025-12-30', 1],
  ['5', 'some day', 1],
  ['none', '2025-12-31', 2],
])('turns a count of %s, last opened on %s, into %d', async (count, date, streak) => {
  device.storage.values.set('@cvrq_daily_streak', count);
  device.storage.values.set('@cvrq_daily_streak_last_open', date);
  await recordAppOpen();
  expect(await getStreak()).toEqual({ streak, lastOpenDate: '2026-01-01' });
});
