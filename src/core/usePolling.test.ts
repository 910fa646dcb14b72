/*
 * Checks when `usePolling` asks again, by counting calls of a fetcher under fake timers. Each hook
 * runs with a real `useLoad`, so the tests cover how the two work together: the slowing down after
 * failures, the status shown meanwhile, and the order of late answers. Reconnects are played by
 * calling the recorded socket listeners, and returns by changing the app's state.
 */
import { act, renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { FailedLoads } from '@/lib/failedLoads';
import { useLoad } from '@/lib/useLoad';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';

import { SOCKET_CONNECT } from './socket/socketEvents';
import { SocketUtil } from './socket/SocketUtil';
import { usePolling } from './usePolling';

/** Otherwise the screen asks again as well. */
const withoutRetries = ({ children }: PropsWithChildren) =>
  onScreen({ children: createElement(FailedLoads, { value: () => noop }, children) });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what is followed is asked for at every turn, and ever more rarely while it fails, until the line is back', async () => {
  // Has to be in place before the hook is rendered, or its listener would not be recorded for
  // `reconnect`.
  const listen = jest.spyOn(SocketUtil, 'listen');
  const fetcher = jest.fn().mockResolvedValue('on its way');
  await renderHook(() => usePolling(useLoad(['ride'], fetcher), 5000), { wrapper: withoutRetries });
  // Goes turn by turn, so that each load can settle before the next tick. One jump over all turns
  // could find a load still running, and such ticks are skipped.
  async function countIn(turns: number) {
    fetcher.mockClear();
    for (let turn = 0; turn < turns; turn++) await act(async () => jest.advanceTimersByTime(5000));
    return fetcher.mock.calls.length;
  }
  expect(await countIn(12)).toBe(12);

  fetcher.mockRejectedValue({ response: { status: 503 } });
  // The first turn still counts as healthy. Then turns 1, 2 and 4 are due, and from there
  // multiples of 6, as 30 s hold six periods of 5 s: 0, 1, 2, 4, 6 and 12 make six.
  expect(await countIn(13)).toBe(6);
  // Turns 13 to 24 hold only 18 and 24.
  expect(await countIn(12)).toBe(2);

  const reconnect = () =>
    act(async () =>
      listen.mock.calls.forEach(([event, hear]) => event === SOCKET_CONNECT && hear(undefined)),
    );
  // One that is still under way on the old line fails only after the new one is there.
  const old = Promise.withResolvers();
  fetcher.mockReturnValueOnce(old.promise);
  // Turn 30, whose load stays open. The reconnect then starts no second load beside it, but sets
  // the count back to 0.
  expect(await countIn(6)).toBe(1);
  await reconnect();
  await act(async () => old.reject({ response: { status: 504 } }));
  // The count restarts at turn 1, which is due. Without the reset this would be turn 31, and the
  // next look would come only at 36.
  expect(await countIn(1)).toBe(1);

  fetcher.mockClear();
  fetcher.mockResolvedValue('there');
  await reconnect();
  // With no load under way, the reconnect itself asks at once, without waiting for a tick.
  expect(fetcher).toHaveBeenCalledTimes(1);
  expect(await countIn(12)).toBe(12);
});

test('a page that cannot load says so until it can, however often it is asked for', async () => {
  const fetcher = jest.fn().mockRejectedValue({ response: { status: 503 } });
  const shown: string[] = [];
  function usePage() {
    const load = useLoad(['order'], fetcher);
    usePolling(load, 5000);
    if (load.status !== shown.at(-1)) shown.push(load.status);
  }
  await renderHook(usePage, { wrapper: withoutRetries });
  for (let turn = 0; turn < 4; turn++) await act(async () => jest.advanceTimersByTime(5000));
  fetcher.mockResolvedValue('on its way');
  // Six turns are enough at any point of the count, since one of them is a multiple of 6.
  for (let turn = 0; turn < 6; turn++) await act(async () => jest.advanceTimersByTime(5000));
  // No second "loading" or "failed" in between: while it is behind, the hook calls `renew` and not
  // `reload`.
  expect(shown).toEqual(['loading', 'failed', 'ready']);
});

test('whoever comes back is not shown an answer from before they left', async () => {
  const fetcher = jest.fn().mockResolvedValue('not yet redeemed');
  const { result } = await renderHook(
    () => {
      const load = useLoad(['card'], fetcher);
      // Without a period there is no clock, so only the returns load again.
      usePolling(load, null);
      return load;
    },
    { wrapper: withoutRetries },
  );
  const earlier = Promise.withResolvers();
  fetcher.mockReturnValueOnce(earlier.promise);
  const leave = () => act(async () => device.app.setState('background'));
  const comeBack = () => act(async () => device.app.setState('active'));
  await leave();
  await comeBack();
  await leave();
  fetcher.mockResolvedValue('redeemed');
  // This return loads although the earlier load is still open. The old answer then arrives last
  // and must not replace the newer one.
  await comeBack();
  await act(async () => earlier.resolve('not yet redeemed'));
  expect(result.current.data).toBe('redeemed');
});
