/*
 * Follows one growing list from its first page to its end, checking the limits sent to the server.
 * Each answer replaces the whole list, and one shorter than its limit ends the growth.
 */
import { act, renderHook } from '@testing-library/react-native';

import { deferredCalls } from '@/testing/deferred';

import { useGrowingList } from './useGrowingList';

const rows = (count: number, name = 'row') => Array.from({ length: count }, (_, id) => ({ id, name }));

type Rows = ({ id: number; name: string } | undefined)[];

it('asks for the whole list with a growing limit, while the last answer filled it, be it with rows that say nothing', async () => {
  const { fn, calls } = deferredCalls<Rows, [number, AbortSignal]>();
  const { result } = await renderHook(() => useGrowingList(['orders'], fn, { start: 5 }));
  const loadMore = () => act(async () => void result.current.loadMore());
  const answer = (call: number, value: Rows) => act(async () => calls[call]?.resolve(value));

  await loadMore();
  // Five rows for a limit of 5 count as full, although the undefined one is dropped from the
  // items. The next limit is 5 + 10 = 15; later, 14 rows fall short of 15, so nothing more is
  // asked.
  await answer(0, [...rows(4), undefined]);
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
