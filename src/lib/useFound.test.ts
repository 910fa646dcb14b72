import { act, renderHook, waitFor } from '@testing-library/react-native';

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
  await act(async () => answer.resolve([]));
  expect(result.current).toMatchObject({ found: [], foundFor: 'bo', loading: false });
});
