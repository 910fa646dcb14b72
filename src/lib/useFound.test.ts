/*
 * Drives `useFound` with a mocked `find` to check which searches start and what stays on display
 * between answers. The first test moves a fake clock past the pause; the others set the pause to 0
 * and hold promises open to look at the state midway. Real timers come back after each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { FailedLoads } from './failedLoads';
import { useFound } from './useFound';

afterEach(() => jest.useRealTimers());

it('searches again for what failed, once it is typed anew', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const find = jest
    .fn<Promise<string[]>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(['pizza']);
  const { result, rerender } = await renderHook(({ key }: { key: string }) => useFound(key, 300, find), {
    initialProps: { key: 'pizza' },
  });
  await pass(300);
  expect(result.current.error).toBeDefined();

  // 'pizz' stands for only 150 of the 300 ms, so it never settles and is never searched. The
  // settled key stays 'pizza' throughout, so the second call must come from the reload on return,
  // not from a changed key.
  await rerender({ key: 'pizz' });
  await pass(150);
  await rerender({ key: 'pizza' });
  await pass(300);
  expect(result.current).toMatchObject({ found: ['pizza'], error: undefined, loading: false });
  expect(find).toHaveBeenCalledTimes(2);
});

it('keeps what was found, under its own key, until the next search has answered', async () => {
  const find = jest.fn<Promise<string[]>, []>().mockResolvedValueOnce(['Ann']);
  const { result, rerender } = await renderHook(({ key }: { key: string }) => useFound(key, 0, find), {
    initialProps: { key: 'ann' },
  });
  await waitFor(() => expect(result.current).toMatchObject({ found: ['Ann'], foundFor: 'ann' }));

  const answer = Promise.withResolvers<string[]>();
  find.mockReturnValueOnce(answer.promise);
  await rerender({ key: 'bo' });
  await waitFor(() => expect(find).toHaveBeenCalledTimes(2));
  expect(result.current).toMatchObject({ found: ['Ann'], foundFor: 'ann', loading: true });
  // An empty list is an answer too: only `undefined` counts as none, so it replaces 'Ann'.
  await act(async () => answer.resolve([]));
  expect(result.current).toMatchObject({ found: [], foundFor: 'bo', loading: false });
});

it('has a search that failed repeated soon, and says that it failed until there is an answer', async () => {
  const onFailure = jest.fn((..._failure: unknown[]) => noop);
  const find = jest.fn<Promise<string[]>, []>().mockRejectedValueOnce(new Error('offline'));
  const { result } = await renderHook(() => useFound('pizza', 0, find), {
    wrapper: ({ children }: PropsWithChildren) => createElement(FailedLoads, { value: onFailure }, children),
  });
  // The last argument is false because `useFound` reads `failure`, which leaves the load's
  // `isTold` down.
  await waitFor(() => expect(onFailure).toHaveBeenCalledWith(expect.any(Error), expect.any(Function), false));

  const answer = Promise.withResolvers<string[]>();
  find.mockReturnValueOnce(answer.promise);
  // The second argument is the load's `renew`. Nobody waits for it, so the old error stays and
  // `loading` remains false until it answers.
  const [, repeat] = onFailure.mock.lastCall as unknown as [unknown, () => unknown];
  await act(async () => void repeat());
  expect(find).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ error: expect.any(Error), loading: false });
  await act(async () => answer.resolve(['pizza']));
  expect(result.current).toMatchObject({ found: ['pizza'], error: undefined });
});
