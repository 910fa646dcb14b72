/*
 * Exercises `useLoad` in a rendered hook whose fetcher returns promises that the tests settle by
 * their index in `calls`, in the order they choose. News are emitted through `RecordNews`, and a
 * mock in `FailedLoads` receives each failure with the function that repeats the load. Reading
 * `error` has an effect here: its getter marks the failure as told, which decides the mock's third
 * argument.
 */
import { act, renderHook } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { deferredCalls } from '@/testing/deferred';

import { createEmitter } from './createEmitter';
import { FailedLoads } from './failedLoads';
import { RecordNews } from './recordNews';
import { type Load, useLoad, withFields } from './useLoad';

/** As a screen that shows why it failed. */
const drawn = <Data>(load: Load<Data>) => withFields(load, { error: load.error });

async function mount(id: string | null) {
  const { fn, calls } = deferredCalls<string>();
  const hook = await renderHook((key: string | null) => useLoad(key === null ? null : [key], () => fn()), {
    initialProps: id,
  });
  return { ...hook, calls };
}

it('loads only when the key changes, and never shows the answer of an earlier key', async () => {
  const { result, rerender, calls } = await mount(null);
  expect(result.current.status).toBe('idle');

  // The key is a new array on each draw but is compared by its JSON, so 'a', 'a', 'b' make two
  // calls. Each key has its own store, so the late 'A' cannot replace 'B'.
  for (const key of ['a', 'a', 'b']) await rerender(key);
  expect(calls).toHaveLength(2);

  await act(async () => calls[1]?.resolve('B'));
  await act(async () => calls[0]?.resolve('A'));
  expect(result.current).toMatchObject({ status: 'ready', data: 'B' });

  await rerender('c');
  expect(result.current).toMatchObject({ status: 'loading', data: undefined });
});

it('reports a failure, and keeps loaded data when a refresh fails', async () => {
  const { result, calls } = await mount('a');
  await act(async () => calls[0]?.reject('offline'));
  expect(result.current).toMatchObject({ status: 'failed', error: 'offline' });

  await act(async () => void result.current.reload());
  await act(async () => calls[1]?.resolve('A'));
  await act(async () => void result.current.refresh());
  // Data was ready when this refresh began, so the failure sets `error` but leaves the status and
  // 'A' in place.
  await act(async () => calls[2]?.reject('offline'));
  expect(result.current).toMatchObject({ status: 'ready', data: 'A', error: 'offline', refreshing: false });
});

it('makes a change on the answer that was already on its way, and on no later one', async () => {
  const { result, calls } = await mount('a');
  // With no data yet, the change is only noted and then made on the answer: 'A' becomes 'A, read'.
  // The next load begins with no noted changes, so 'B' comes through as it is.
  await act(async () => result.current.update((text) => `${text}, read`));
  await act(async () => calls[0]?.resolve('A'));
  expect(result.current.data).toBe('A, read');

  await act(async () => void result.current.reload());
  await act(async () => calls[1]?.resolve('B'));
  expect(result.current.data).toBe('B');
});

it('stays the same while nothing changes, so that what shows it is not drawn again', async () => {
  const { result, rerender, calls } = await mount('a');
  await act(async () => calls[0]?.resolve('A'));
  const before = result.current;
  await rerender('a');
  // Compares identity, not content: an equal but new object would still have whatever depends on
  // it drawn again.
  expect(result.current).toBe(before);
});

it('gives a list of anything as it came', async () => {
  // Without `changes` the data is passed on untouched, so entries need no `id`.
  const { result } = await renderHook(() => useLoad(['both'], async () => [undefined, null]));
  await act(async () => undefined);
  expect(result.current.data).toEqual([undefined, null]);
});

it('shows nothing else after news that changed nothing or could not be read, unless the member waits', async () => {
  const news = createEmitter();
  const onUntold = jest.fn((..._failure: unknown[]) => noop);
  const { fn, calls } = deferredCalls<{ price: number }>();
  const { result } = await renderHook(() => drawn(useLoad(['price'], () => fn())), {
    wrapper: ({ children }: PropsWithChildren) =>
      createElement(
        FailedLoads,
        { value: onUntold },
        createElement(RecordNews, { value: news.subscribe }, children),
      ),
  });
  await act(async () => calls[0]?.resolve({ price: 5 }));
  const { data } = result.current;

  await act(async () => news.emit());
  await act(async () => calls[1]?.resolve({ price: 5 }));
  // The second answer is a new object with equal content. A quiet load then keeps the object
  // already shown, hence `toBe`.
  expect(result.current.data).toBe(data);
  // The next ones come while the first is still being read.
  for (let each = 0; each < 3; each++) await act(async () => news.emit());
  // Three news make only two loads: the first starts call 2, and the other two share call 3, which
  // follows once call 2 is over. Both failures are kept as `missed`, so `error` stays undefined
  // and the mock gets false, even though the screen reads `error`.
  for (const call of [2, 3]) await act(async () => calls[call]?.reject('offline'));
  expect(result.current).toMatchObject({ data, error: undefined });
  // What they told of is still to come.
  expect(onUntold).toHaveBeenCalledWith('offline', expect.any(Function), false);

  await act(async () => void result.current.refresh());
  // The refresh is call 4, and the member waits for it. News in that time start call 5, which
  // takes over `refreshing` and is not quiet, so its failure is shown.
  await act(async () => news.emit());
  expect(result.current.refreshing).toBe(true);
  await act(async () => calls[5]?.reject('offline'));
  expect(result.current).toMatchObject({ error: 'offline', refreshing: false });
  // The screen reads why, and can tell the member.
  expect(onUntold).toHaveBeenLastCalledWith('offline', expect.any(Function), true);
});

it('shows an answer also while news keep coming', async () => {
  const news = createEmitter();
  const { fn, calls } = deferredCalls<string>();
  const { result, unmount } = await renderHook(() => useLoad(['a'], () => fn()), {
    wrapper: ({ children }: PropsWithChildren) =>
      createElement(RecordNews, { value: news.subscribe }, children),
  });
  for (let each = 0; each < 3; each++) await act(async () => news.emit());
  // Call 1 answers the first of the three news. The others waited for it instead of starting over,
  // which is what lets 'A' appear; then they share call 2.
  await act(async () => calls[1]?.resolve('A'));
  expect(result.current.data).toBe('A');
  // What the later ones told of is still to come, but not for somebody who has left.
  await act(async () => news.emit());
  // Leaving cancels the follow-up that the last news asked for, so no fourth call comes after call
  // 2 has settled.
  await unmount();
  await act(async () => calls[2]?.resolve('A'));
  expect(calls).toHaveLength(3);
});

it('tells the member once of trouble that goes on, and asks again until it is over', async () => {
  const onFailure = jest.fn((..._failure: unknown[]) => noop);
  const { fn, calls } = deferredCalls<string>();
  const { result } = await renderHook(() => useLoad(['a'], () => fn()), {
    wrapper: ({ children }: PropsWithChildren) => createElement(FailedLoads, { value: onFailure }, children),
  });
  const first = new Error('status 503');
  // This read also marks the failure as told, since nothing here reads `error` while drawing.
  // Without it the mock would get false below.
  expect(result.current.error).toBeUndefined();
  await act(async () => calls[0]?.reject(first));
  async function repeat(failure: Error) {
    const [, again] = onFailure.mock.lastCall as unknown as [unknown, () => unknown];
    await act(async () => void again());
    await act(async () => calls.at(-1)?.reject(failure));
    expect(onFailure).toHaveBeenLastCalledWith(failure, expect.any(Function), true);
  }
  // Each repeat brings a new Error with the same text, which counts as the same trouble: it goes
  // to the mock, while `error` stays the first object. A 404 reads differently and so replaces it.
  for (const _ of [1, 2]) await repeat(new Error('status 503'));
  expect(result.current.error).toBe(first);
  await repeat(new Error('status 404'));
  expect(result.current.error).toMatchObject({ message: 'status 404' });
});

// The second screen reads `error` only while there is no data. The reload lowers the mark, and
// with 'old' on display nothing raises it again. `withFields` copies the getter without running
// it, so the third screen tells nothing, while the fourth runs the copied getter and does.
it.each<[string, boolean, (load: Load<string>) => unknown]>([
  ['shows why', true, drawn],
  ['shows why only where there is nothing else', false, (load) => load.data ?? drawn(load)],
  ['has other data put in', false, (load) => withFields(load, { data: 'kept' })],
  ['has other data put in, and shows why', true, (load) => drawn(withFields(load, { data: 'kept' }))],
])(
  'a reload that fails may wait only if the member is told of it: a screen that %s',
  async (_what, isTold, draw) => {
    const onFailure = jest.fn((..._failure: unknown[]) => noop);
    const { fn, calls } = deferredCalls<string>();
    const { result } = await renderHook(
      () => {
        const load = useLoad(['a'], () => fn());
        draw(load);
        // Returns the load itself, not what was drawn, so that the test can call `reload` without
        // reading `error`.
        return load;
      },
      {
        wrapper: ({ children }: PropsWithChildren) =>
          createElement(FailedLoads, { value: onFailure }, children),
      },
    );
    await act(async () => calls[0]?.resolve('old'));
    await act(async () => void result.current.reload());
    await act(async () => calls[1]?.reject(new Error('status 503')));
    expect(onFailure).toHaveBeenLastCalledWith(expect.any(Error), expect.any(Function), isTold);
  },
);
