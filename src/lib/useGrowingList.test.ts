import { act, renderHook } from '@testing-library/react-native';

import { deferredCalls } from '@/testing/deferred';

import { useGrowingList } from './useGrowingList';

const rows = (count: number, name = 'row') => Array.from({ length: count }, (_, id) => ({ id, name }));

it('asks for the whole list with a growing limit, while the last answer filled it', async () => {
  const { fn, calls } = deferredCalls<ReturnType<typeof rows>, [number, AbortSignal]>();
  const { result } = await renderHook(() => useGrowingList(['orders'], fn, { start: 5 }));
  const loadMore = () => act(async () => void result.current.loadMore());
  const answer = (call: number, value: ReturnType<typeof rows>) =>
    act(async () => calls[call]?.resolve(value));

  await loadMore();
  await answer(0, rows(5));
  await loadMore();
  await loadMore();
  await answer(1, rows(15, 'newer'));
  expect(result.current.items).toEqual(rows(15, 'newer'));

  await act(async () => void result.current.reload());
  expect(result.current.items).toHaveLength(15);
  await answer(2, rows(14));
  await loadMore();
  expect(result.current.items).toEqual(rows(14));
  expect(calls.map(({ args }) => args[0])).toEqual([5, 15, 15]);
});
