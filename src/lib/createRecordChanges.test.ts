/*
 * Checks how local changes and server answers win over each other, with a paged list, a loaded
 * page and a single row on the same `changes`. `show` renders the three and settles the first list
 * request. After that the order of calls is what is tested: `reload` sends a question, `note`,
 * `add` or `attempt` changes a record, and `answer` settles a question by its number, so an answer
 * can arrive after a change it was asked before.
 */
import { act, renderHook } from '@testing-library/react-native';

import { deferredCalls } from '@/testing/deferred';

import { notifyAccountChange } from './accountChange';
import { createRecordChanges } from './createRecordChanges';
import { useChanged } from './useChanged';
import { useLoad } from './useLoad';
import { usePagedList } from './usePagedList';

interface Order {
  id: string;
  status: string;
  note?: string;
}

const order = (status: string): Order => ({ id: '1', status });

async function show() {
  const changes = createRecordChanges<Order>();
  const lists = deferredCalls<Order[]>();
  const sends = deferredCalls();
  const { result } = await renderHook(() => ({
    list: usePagedList(['orders'], async () => ({ items: await lists.fn(), hasMore: false }), {
      ...changes,
      // Drafts stay out, so an added record can be known to `changes` and still be missing from
      // this list.
      takes: ({ status }) => status !== 'draft',
      comesBefore: (added, other) => added.id > other.id,
    }),
    page: useLoad(['order', 1], async () => order('paid'), changes),
    row: useChanged(changes, order('paid')),
  }));
  // Call 0 is the first load, and each `reload` takes the next number.
  const answer = (call: number, ...orders: Order[]) => act(async () => lists.calls[call]?.resolve(orders));
  const shown = () => [result.current.row.status, result.current.page.data?.status];
  await answer(0, order('paid'));
  return { changes, result, sends, lists, answer, shown };
}

it('shows a change everywhere, over answers asked for before it and under those asked for after it', async () => {
  const { changes, result, answer, shown } = await show();
  // Call 1 leaves before the note, so its `paid` is older than `received` and must not replace it.
  await act(async () => void result.current.list.reload());
  await act(async () => changes.note('1', { status: 'received' }));
  await answer(1, order('paid'));
  expect(shown()).toEqual(['received', 'received']);

  // Call 2 leaves after the note, so its answer rewrites the noted status. The page and the row
  // follow without loading again, because they show the same noted fields.
  await act(async () => void result.current.list.reload());
  await answer(2, order('refunded'));
  expect(shown()).toEqual(['refunded', 'refunded']);
});

it('holds an attempt until its request ends, and keeps other changes when it fails', async () => {
  const { changes, result, sends, answer, shown } = await show();
  await act(async () => changes.note('1', { status: 'sent', note: 'Mine' }));
  let outcome: Promise<unknown> | undefined;
  await act(async () => {
    // `catch` turns the rejection into a value at once, so that it does not count as unhandled
    // before `outcome` is read.
    outcome = changes.attempt('1', { status: 'cancelled' }, sends.fn).catch(String);
  });
  await act(async () => void result.current.list.reload());
  // Asked after both changes, this answer renews the note but not the attempt, which counts as
  // newer than any question while it is under way.
  await answer(1, order('sent'));
  expect(shown()).toEqual(['cancelled', 'cancelled']);

  await act(async () => sends.calls[0]?.reject('refused'));
  await expect(outcome).resolves.toBe('refused');
  // `Mine` survives because the answer had no `note` field, and a field that is left out keeps its
  // noted value.
  expect(result.current.row).toMatchObject({ status: 'sent', note: 'Mine' });
});

it('takes a removed record out of lists until a later answer brings it back', async () => {
  const { changes, result, answer } = await show();
  await act(async () => void result.current.list.reload());
  await act(async () => changes.note('1', { isGone: true }));
  await answer(1, order('paid'));
  expect(result.current.list.items).toEqual([]);

  // Asked after the removal, so finding the record in the answer sets `isGone` back to false.
  await act(async () => void result.current.list.reload());
  await answer(2, order('paid'));
  expect(result.current.list.items).toHaveLength(1);
});

it('shows a new record in the lists that take it, in its place, until a later answer tells', async () => {
  const { changes, result, lists, answer } = await show();
  const ids = () => result.current.list.items.map(({ id }) => id);
  await act(async () => void result.current.list.reload());
  await act(async () => {
    changes.add({ id: '0', status: 'paid' });
    changes.add({ id: '3', status: 'paid' });
    changes.add({ id: '4', status: 'draft' });
  });
  // `3` sorts before `1` and `0` after it, as `comesBefore` puts higher ids first. `4` is a draft.
  expect(ids()).toEqual(['3', '1', '0']);
  await answer(1, order('paid'));
  await act(async () => void result.current.list.reload());
  // A failed request tells nothing about the new records, so they stay.
  await act(async () => lists.calls[2]?.reject(new Error('Offline')));
  expect(ids()).toEqual(['3', '1', '0']);

  // The note also changes the added record itself, which now passes `takes` and appears.
  await act(async () => changes.note('4', { status: 'paid' }));
  await act(async () => changes.note('0', { isGone: true }));
  expect(ids()).toEqual(['4', '3', '1']);

  await act(async () => void result.current.list.reload());
  await answer(3, order('paid'), { id: '3', status: 'sent' });
  // This answer was asked for after the additions, so its own order holds, and `4`, which it
  // lacks, is no longer shown.
  expect(ids()).toEqual(['1', '3']);
});

it('does all this for a list that `useLoad` holds too', async () => {
  const changes = createRecordChanges<Order>();
  const { result } = await renderHook(() =>
    useLoad(['all'], async () => [order('paid')], { ...changes, takes: () => true }),
  );
  await act(async () => changes.add({ id: '2', status: 'paid' }));
  await act(async () => changes.note('1', { status: 'sent' }));
  // Without `comesBefore` the new record goes first.
  expect(result.current.data).toEqual([{ id: '2', status: 'paid' }, order('sent')]);

  await act(async () => changes.note('2', { isGone: true }));
  expect(result.current.data).toEqual([order('sent')]);
});

it('shows the next account none of it, nor a request that ends late', async () => {
  const { changes, sends, shown } = await show();
  await act(async () => void changes.attempt('1', { status: 'cancelled' }, sends.fn));
  await act(async () => notifyAccountChange());
  // The attempt is no longer among the changes, so its late success finds nothing to mark as
  // agreed.
  await act(async () => sends.calls[0]?.resolve(undefined));
  expect(shown()).toEqual(['paid', 'paid']);
});
