/*
 * Checks that the countdown goes by the server's clock and not the phone's.
 */
import { renderHook } from '@testing-library/react-native';

import { noteServerTime } from '@/core/http/serverClock';
import { HOUR_MS } from '@/lib/durations';

import { useSecondsUntil } from './useSecondsUntil';

it('lets a member whose clock is hours behind have the mail sent again in time', async () => {
  const now = Date.now();
  const inTime = now + 5 * HOUR_MS;
  noteServerTime(inTime, now, now);
  // By the phone's own clock this moment is five hours and 30 seconds away, which would give about
  // 18030 seconds.
  const { result } = await renderHook(() => useSecondsUntil(new Date(inTime + 30_000).toISOString()));
  expect(result.current.secondsLeft).toBeLessThan(35);
});
