/*
 * Drives the hook with a news emitter and promises settled by hand, so that answers can come out
 * of order and the number of requests shows which news was merged or dropped.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { createEmitter } from './createEmitter';
import { RecordNews } from './recordNews';
import { useLoadWhile } from './useLoadWhile';

it('asks again after news for as long as it is active, and the newest answer holds', async () => {
  const news = createEmitter();
  const wrapper = ({ children }: PropsWithChildren) => (
    <RecordNews value={news.subscribe}>{children}</RecordNews>
  );
  const [first, second] = [Promise.withResolvers<string>(), Promise.withResolvers<string>()];
  const fetcher = jest
    .fn(async () => 'newest')
    .mockReturnValueOnce(first.promise)
    .mockReturnValueOnce(second.promise);
  const { result, rerender } = await renderHook((isActive: boolean) => useLoadWhile(isActive, fetcher), {
    initialProps: true,
    wrapper,
  });
  // Were they to drop each answer, none would show for as long as they come.
  for (let each = 0; each < 2; each++) await act(async () => news.emit());
  // The mount asks once and the first news asks again; the second news waits until that request
  // settles.
  expect(fetcher).toHaveBeenCalledTimes(2);
  // Now the waiting news makes a third call, which finds no one-time promise left and so answers
  // 'newest'.
  await act(async () => second.resolve('new'));
  await waitFor(() => expect(result.current).toBe('newest'));
  await act(async () => first.resolve('old'));
  expect(result.current).toBe('newest');

  const last = Promise.withResolvers<string>();
  fetcher.mockReturnValueOnce(last.promise);
  for (let each = 0; each < 2; each++) await act(async () => news.emit());
  await rerender(false);
  await act(async () => news.emit());
  await act(async () => last.resolve('late'));
  // The first of the two news made the fourth call. Turning inactive cancelled the queued one,
  // which would otherwise start once 'late' had come.
  expect(fetcher).toHaveBeenCalledTimes(4);
});
