/*
 * Checks the waits of `useRetry` with fake timers. The status stays failed throughout, so only the
 * length of the waits and the state of the app decide when `reload` runs.
 */
import { act, renderHook } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';

import { useRetry } from './useRetry';

afterEach(() => jest.useRealTimers());

test('what keeps failing is asked for less and less often, and not at all while nobody looks', async () => {
  jest.useFakeTimers();
  const reload = jest.fn(async () => undefined);
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  await renderHook(() => useRetry({ status: 'failed', error: { response: { status: 503 } }, reload }), {
    wrapper: onScreen,
  });
  for (const seconds of [5, 10, 15]) await pass(seconds);
  expect(reload).toHaveBeenCalledTimes(3);
  // The fourth wait is 20 seconds, so it is still open when the app goes to the background, which
  // stops the timer.
  await pass(15);
  await act(async () => device.app.setState('background'));
  await pass(600);
  expect(reload).toHaveBeenCalledTimes(3);
  await act(async () => device.app.setState('active'));
  // Coming back sets the wait to 5 seconds again but loads nothing by itself, unlike in
  // `useRetries`.
  await pass(5);
  expect(reload).toHaveBeenCalledTimes(4);
});
