/*
 * Drives `useRetries` with fake timers: a load fails, registers its repeat with the function that
 * the hook returns, and the clock is then moved by hand. Each wait is 5 seconds longer than the
 * last, and a connect event of the socket or a return to the app starts again from the first.
 * Every step of the clock has its own `act`, because the next wait is set only once the hook has
 * rendered again.
 */
import { act, renderHook } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';

import { SOCKET_CONNECT } from './socket/socketEvents';
import { SocketUtil } from './socket/SocketUtil';
import { useRetries } from './useRetries';

afterEach(() => jest.useRealTimers());

test('what keeps failing is asked for less and less often, never while nobody looks, and at once when the line is back', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(SocketUtil, 'listen');
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  // Calls the connect handlers that the spy has recorded, so the spy must be in place before the
  // hook is rendered.
  const lineIsBack = () =>
    act(async () =>
      listen.mock.calls.forEach(([event, hear]) => event === SOCKET_CONNECT && hear(undefined)),
    );
  const { result } = await renderHook(useRetries, { wrapper: onScreen });
  // Stands for a load that fails every time: each call hands itself in again, as `repeat` drops
  // what it calls.
  const reload = jest.fn(() => void result.current({ response: { status: 503 } }, reload));

  await act(async () => reload());
  for (const seconds of [5, 10, 15]) await pass(seconds);
  // The first call, and one after each of the waits of 5, 10 and 15 seconds. The next wait is 20,
  // so 15 more bring nothing.
  expect(reload).toHaveBeenCalledTimes(4);
  await pass(15);
  // A line that comes and goes makes no storm.
  for (const _ of [1, 2, 3]) await lineIsBack();
  // Only the first of the three events repeats, since it sets `waits` back to 1 and `hurry`
  // repeats only above that.
  expect(reload).toHaveBeenCalledTimes(5);

  await pass(5);
  await act(async () => device.app.setState('background'));
  await pass(600);
  // In the background this only sets `waits` back to 1, so 5 seconds are enough after the return.
  await lineIsBack();
  expect(reload).toHaveBeenCalledTimes(6);
  await act(async () => device.app.setState('active'));
  await pass(5);
  expect(reload).toHaveBeenCalledTimes(7);
});

test('what fails in the moment in which others are repeated has its turn too', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(useRetries, { wrapper: onScreen });
  const [first, second] = [jest.fn(), jest.fn()];
  const fail = (repeat: () => unknown) => void result.current({ response: { status: 503 } }, repeat);
  await act(async () => fail(first));
  // `second` fails before the hook has rendered again, so the timer still knows only `first`.
  // Emptying the whole list there would lose `second`; taking out just what was due keeps it for
  // the next wait, of 10 seconds.
  await act(async () => {
    fail(second);
    jest.advanceTimersByTime(5000);
  });
  await act(async () => jest.advanceTimersByTime(10_000));
  for (const repeat of [first, second]) expect(repeat).toHaveBeenCalledTimes(1);
});

test('what the screen tells of is asked for after half a minute, or at once when the line is back', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(SocketUtil, 'listen');
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
  const { result } = await renderHook(useRetries, { wrapper: onScreen });
  const reload = jest.fn(() => void result.current({ response: { status: 401 } }, reload, true));
  await act(async () => reload());
  // The waits of 5 and 10 seconds pass over what is told. The third, of 15, takes it along, so the
  // repeat comes at second 30 and not at 29.
  for (const seconds of [5, 10, 14]) await pass(seconds);
  expect(reload).toHaveBeenCalledTimes(1);
  await pass(1);
  expect(reload).toHaveBeenCalledTimes(2);
  await act(async () =>
    listen.mock.calls.forEach(([event, hear]) => event === SOCKET_CONNECT && hear(undefined)),
  );
  expect(reload).toHaveBeenCalledTimes(3);
});
