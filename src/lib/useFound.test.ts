import { act, renderHook } from '@testing-library/react-native';

import { useFound } from './useFound';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PAUSE_MS = 300;
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('searches again for what failed, once it is typed anew', async () => {
  const find = jest
    .fn<Promise<string[]>, []>()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue(['pizza']);
  const { result, rerender } = await renderHook(({ key }: { key: string }) => useFound(key, PAUSE_MS, find), {
    initialProps: { key: 'pizza' },
  });
  await pass(PAUSE_MS);
  expect(result.current.error).toBeDefined();

  await rerender({ key: 'pizz' });
  await pass(PAUSE_MS / 2);
  await rerender({ key: 'pizza' });
  await pass(PAUSE_MS);
  expect(result.current).toMatchObject({ found: ['pizza'], error: undefined, loading: false });
  expect(find).toHaveBeenCalledTimes(2);
});
