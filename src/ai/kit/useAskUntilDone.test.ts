/*
 * Drives the polling hook with fake timers and calls that are answered by hand, so that each pause
 * and each overtaken call can be checked at an exact moment.
 */
import { act, renderHook } from '@testing-library/react-native';

import { deferredCalls } from '@/testing/deferred';
import { onScreen } from '@/testing/onScreen';

import { useAskUntilDone } from './useAskUntilDone';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PAUSE_MS = 5000;
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

it('asks again a pause after each answer, never beside another call, and stops when told or left', async () => {
  const { fn: load, calls } = deferredCalls<boolean, [AbortSignal]>();
  const { rerender, unmount } = await renderHook(
    ({ key }: { key: number }) => useAskUntilDone(load, PAUSE_MS, key),
    {
      initialProps: { key: 1 },
      wrapper: onScreen,
    },
  );
  // Nothing has been answered yet, and the pause counts from the answer, not from the call.
  await pass(3 * PAUSE_MS);
  expect(calls).toHaveLength(1);

  await act(async () => calls[0]?.resolve(true));
  await pass(PAUSE_MS - 1);
  expect(calls).toHaveLength(1);
  await pass(1);
  expect(calls).toHaveLength(2);

  await rerender({ key: 2 });
  expect(calls).toHaveLength(3);
  expect(calls[1]?.args[0].aborted).toBe(true);
  // The overtaken call answers true, but its aborted signal keeps it from setting a timer. The
  // newer one answers false, which ends the asking.
  await act(async () => [calls[1]?.resolve(true), calls[2]?.resolve(false)]);
  await pass(3 * PAUSE_MS);
  expect(calls).toHaveLength(3);

  await rerender({ key: 3 });
  await act(async () => calls[3]?.resolve(true));
  await unmount();
  await pass(3 * PAUSE_MS);
  expect(calls).toHaveLength(4);
});
