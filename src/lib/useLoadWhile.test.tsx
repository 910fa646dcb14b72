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
  const first = Promise.withResolvers<string>();
  const fetcher = jest.fn(async () => 'new').mockReturnValueOnce(first.promise);
  const { result, rerender } = await renderHook((isActive: boolean) => useLoadWhile(isActive, fetcher), {
    initialProps: true,
    wrapper,
  });
  await act(async () => news.emit());
  await waitFor(() => expect(result.current).toBe('new'));
  await act(async () => first.resolve('old'));
  expect(result.current).toBe('new');

  await rerender(false);
  await act(async () => news.emit());
  expect(fetcher).toHaveBeenCalledTimes(2);
});
