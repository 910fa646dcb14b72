/*
 * Drives the pager with fetchers that the tests control, and checks its state and the calls it
 * made. Where the order of answers matters, a call stays open until `answer` settles it by its
 * index; elsewhere the fetcher answers by itself, often from a list that the test changes on the
 * way. Calls count from 0 and pages from 1. The items are strings that serve as their own ids.
 */
import fc from 'fast-check';

import { deferredCalls } from '@/testing/deferred';

import { createPager, type Page, type PageRequest } from './createPager';

function setUp() {
  const { fn, calls } = deferredCalls<Page<string>, [number, PageRequest]>();
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(fn);
  const answer = async (call: number, items: string[] | Error) => {
    if (items instanceof Error) calls[call]?.reject(items);
    else calls[call]?.resolve({ items, hasMore: true });
    // `allSettled` also takes a call that was made to fail, or an index that no call has.
    await Promise.allSettled([calls[call]?.promise]);
  };
  return { pager, calls, answer };
}

it('fetches one page at a time, repeats a failed page and lists each id once', async () => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  void pager.loadMore();
  await answer(1, new Error('offline'));
  expect(pager.state.get()).toMatchObject({ status: 'ready', items: ['a', 'b'], moreFailed: true });

  void pager.loadMore();
  await answer(2, ['b', 'c']);
  // A failed page leaves `next` where it was, so page 2 is asked for twice.
  expect(calls.map(({ args }) => args[0])).toEqual([1, 2, 2]);
  expect(pager.state.get()).toMatchObject({ items: ['a', 'b', 'c'], moreFailed: false });
});

it.each([
  ['refresh', 'loadMore'],
  ['loadMore', 'refresh'],
  ['loadMore', 'fail', 'refresh'],
  ['renew', 'loadMore'],
] as const)('has a way on at the end after a reload that failed: %s, then %s', async (...steps) => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  const fail = () => answer(calls.length - 1, new Error('offline'));
  for (const step of steps) {
    if (step === 'fail') await fail();
    else void pager[step]();
  }
  await fail();
  // It is the reload that failed, and the screen may say so, unless nobody had asked for it.
  const moreFailed = steps[0] === 'renew';
  // Nobody waits for a `renew` alone, but the `loadMore` that joined it does, so its failure is
  // marked at the end of the list.
  expect(pager.state.get()).toMatchObject({ items: ['a', 'b'], error: new Error('offline'), moreFailed });
});

it.each([
  ['renew', 'loadMore'],
  ['catchUp', 'loadMore'],
  ['loadMore', 'reload'],
  ['loadMore', 'fail', 'renew', 'loadMore'],
] as const)('brings the next page also when the first is read again: %s, then %s', async (...steps) => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  for (const step of steps) {
    if (step === 'fail') await answer(1, new Error('offline'));
    else void pager[step]();
  }
  expect(pager.state.get()).toMatchObject({ loadingMore: true, moreFailed: false });
  // The first page arrives with `loadingMore` still raised, and that starts the request for page 2
  // that is checked next.
  await answer(calls.length - 1, ['a', 'b']);
  expect(calls.at(-1)?.args[0]).toBe(2);
  await answer(calls.length - 1, ['c']);
  expect(pager.state.get()).toMatchObject({ items: ['a', 'b', 'c'], loadingMore: false });
});

it('tells a failed first page from an empty list', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, new Error('offline'));
  expect(pager.state.get().status).toBe('failed');
});

it('shows the latest refresh alone, in whatever order the answers arrive', async () => {
  await fc.assert(
    fc.asyncProperty(fc.shuffledSubarray([1, 2, 3], { minLength: 3 }), async (order) => {
      const { pager, answer } = setUp();
      void pager.reload();
      await answer(0, ['first']);
      void pager.loadMore();
      void pager.refresh();
      void pager.refresh();
      for (const call of order) await answer(call, [`answer ${call}`]);
      expect(pager.state.get()).toMatchObject({ items: ['answer 3'], refreshing: false, loadingMore: false });
    }),
  );
});

it('misses nobody after more was removed than a page holds', async () => {
  const all = 'abcdefghijkl'.split('');
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(async (page) => ({ items: all.slice(page * 3 - 3, page * 3), hasMore: true }));
  await pager.reload();
  for (let page = 2; page <= 3; page++) await pager.loadMore();
  // Five items remain, so page 4 is empty, and j, k and l have moved up to pages 1 and 2.
  // `loadMore` therefore reads pages 3, 2 and 1 again, stops there at the known a and i, and adds
  // what follows i.
  for (const id of all.splice(1, 7)) pager.remove(id);
  await pager.loadMore();
  expect(pager.state.get().items).toEqual(['a', 'i', 'j', 'k', 'l']);
});

// A page with the same ids as the one before is let through once, as new items may have pushed it
// down. A second repeat in a row ends the list, so ab three times makes 3 calls.
it.each([
  ['knows no pages', ['ab', 'ab', 'ab', 'ab'], 3],
  ['answers its last page for ever', ['ab', 'cd', 'cd', 'cd', 'cd'], 4],
  ['repeats a page that was moved down by new items', ['ab', 'ab', 'cd', 'ef'], 4],
])('asks for no more pages than may bring something where the service %s', async (_, pages, asked) => {
  const fetchPage = jest.fn(async (page: number) => ({ items: pages[page - 1]!.split(''), hasMore: true }));
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(fetchPage);
  await pager.reload();
  while (pager.state.get().hasMore && fetchPage.mock.calls.length < pages.length) await pager.loadMore();
  expect(fetchPage).toHaveBeenCalledTimes(asked);
});

it('reads one page again after one removal, however many without a row lie before it', async () => {
  const asked: number[] = [];
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(async (page) => {
    asked.push(page);
    return { items: page === 1 ? ['a', 'b'] : [], hasMore: true };
  });
  await pager.reload();
  pager.remove('a');
  for (let page = 2; page <= 4; page++) await pager.loadMore();
  // The one removal still counts for later pages: after page 2 comes 1 again, after 3 comes 2, and
  // after 4 comes 3.
  expect(asked).toEqual([1, 2, 1, 3, 2, 4, 3]);
});

it('lays news over the pages that are shown, without taking any of them away', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  // `renew` does nothing in the same tick as another request, so that moment has to pass first.
  await Promise.resolve();
  void pager.renew();
  await answer(1, ['c']);
  pager.remove('b');
  await answer(2, ['new', 'a', 'b']);
  expect(pager.state.get().items).toEqual(['new', 'a', 'c']);
});

it('leaves whoever comes back to a long list the pages that they had read, and asks once', async () => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  await Promise.resolve();
  void pager.catchUp();
  void pager.renew();
  await answer(1, ['c']);
  await answer(2, ['new', 'a']);
  expect(pager.state.get().items).toEqual(['new', 'a', 'b', 'c']);
  expect(calls).toHaveLength(3);
});

// In the row with two pages, the first page makes only b doubtful. The search for b then finds e
// missing as well, and e leaves after a second search, the last that `MOST_LOOKS` allows.
it.each([
  ['has gone from the first page', 'catchUp', 'acdefghi', 'acdefghi'],
  ['has only moved down', 'catchUp', 'acdefbghi', 'acdefbghi'],
  ['has moved down, behind all that was read', 'catchUp', 'acdefghijb', 'acdefghij'],
  ['has gone from a later page', 'recheck', 'abcdfghij', 'abcdfghij'],
  ['has gone at the end', 'recheck', 'abcdefgh', 'abcdefgh'],
  ['has gone altogether', 'recheck', '', ''],
  ['has gone from two pages', 'catchUp', 'acdfghij', 'acdfghij'],
  ['has gone at the end, while more follow', 'recheck', 'abcdefghjkl', 'abcdefghjkl'],
  ['has gone, while more came than a page holds', 'recheck', 'wxyzabcdefgi', 'wxyzabcdefgi'],
] as const)('leaves out of three pages what %s: %s', async (_, look, after, shown) => {
  let all = 'abcdefghij';
  let isOffline = false;
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(async (page) => {
    if (isOffline && page > 1) throw new Error('offline');
    return { items: all.slice(page * 3 - 3, page * 3).split(''), hasMore: page * 3 < all.length };
  });
  const repeats: (() => unknown)[] = [];
  pager.failures.subscribe(({ repeat }) => void repeats.push(repeat));
  await pager.reload();
  for (let page = 2; page <= 3; page++) await pager.loadMore();
  all = after;
  // Only later pages fail. `catchUp` has by then laid down the first page and doubts b, which must
  // outlast the failure, while `recheck` fails before it shows anything. Where the list is empty,
  // page 1 is its end, so nothing fails and there is no `repeat`.
  isOffline = true;
  await pager[look]();
  isOffline = false;
  await repeats[0]?.();
  expect(pager.state.get().items.join('')).toBe(shown);
});

it('keeps the further pages when the first one comes back short, and so looks like the last', async () => {
  let gone = '';
  const pager = createPager<string>('loading', (id) => id);
  pager.setFetcher(async (page) => {
    const items = ['abc', 'def', 'ghi', 'jk'][page - 1]!.split('').filter((id) => id !== gone);
    return { items, hasMore: items.length === 3 };
  });
  await pager.reload();
  for (let page = 2; page <= 3; page++) await pager.loadMore();
  gone = 'b';
  // Without b the first page holds two items and reports no more. `readPages` goes on all the same
  // while it has read fewer than the three pages known, or d to i would leave along with b.
  await pager.catchUp();
  expect(pager.state.get().items.join('')).toBe('acdefghi');
});

it('shows what is new before it knows what has gone', async () => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b', 'c']);
  void pager.loadMore();
  await answer(1, ['d']);
  void pager.catchUp();
  await answer(2, ['new', 'a', 'c']);
  // The list is now new, a, c, b, d: b is only doubted, and stays until both pages have been read
  // without it.
  expect(pager.state.get().items[0]).toBe('new');
  await answer(3, ['new', 'a', 'c']);
  await answer(4, new Error('offline'));
  void pager.catchUp();
  await answer(5, ['new', 'a', 'c']);
  await answer(6, ['new', 'a', 'c']);
  await answer(7, ['d']);
  expect([pager.state.get().items, calls.length]).toEqual([['new', 'a', 'c', 'd'], 8]);
});

// The news take one call and the search for the row reads all 10 pages, which makes 11. Eleven
// pages are more than `MOST_PAGES_TO_SEARCH`, so the row stays after the news alone.
it.each([
  [10, 11],
  [11, 1],
])('of %i pages, asks for %i once a row has gone from the first', async (pages, asked) => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['gone', 'row 0']);
  for (let page = 1; page < pages; page++) {
    void pager.loadMore();
    await answer(page, [`row ${page}`]);
  }
  void pager.catchUp();
  // Row 0 is given twice, once for the news and once for the first page of the search.
  for (let page = 0; page <= pages; page++) await answer(pages + page, [`row ${Math.max(0, page - 1)}`]);
  expect(calls.length - pages).toBe(asked);
  expect(pager.state.get().items.includes('gone')).toBe(asked === 1);
});

it('reads no further pages once the list has been left', async () => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  await answer(1, ['c', 'd']);
  void pager.recheck();
  // The page that is under way still gets its answer. The loop then finds its signal aborted and
  // asks for no other.
  pager.cancel();
  await answer(2, ['a', 'b']);
  expect(calls).toHaveLength(3);
});

it('drops news that come after newer ones, or after a newer first page', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  await answer(1, ['c']);
  void pager.renew();
  await Promise.resolve();
  void pager.renew();
  pager.remove('b');
  await answer(2, ['gone', 'a', 'b']);
  await answer(3, ['a', 'b']);
  expect(pager.state.get().items).toEqual(['a', 'c']);

  void pager.renew();
  void pager.refresh();
  // The refresh was asked for after the news, so its `askedAt` rules them out, although nothing
  // has aborted their signal.
  await answer(5, ['a']);
  await answer(4, ['gone', 'a']);
  expect(pager.state.get().items).toEqual(['a']);
});

it('asks again for news that an older answer has taken away', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  await answer(1, ['c']);
  void pager.refresh();
  await Promise.resolve();
  void pager.renew();
  await answer(3, ['new', 'a']);
  // This refresh is older than the news on show, and its items replace them, so new is gone. As
  // `newsAskedAt` is later than its `askedAt`, the pager reads the first page once more, as call
  // 4.
  await answer(2, ['a', 'b']);
  await answer(4, ['new', 'a']);
  expect(pager.state.get().items).toEqual(['new', 'a']);
});

it('reads all that has come since, down to what is shown, and begins anew when that is too much', async () => {
  const { pager, calls, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.loadMore();
  await answer(1, ['c']);
  void pager.catchUp();
  // f and e meet nothing that is shown, so a further page is read, where a closes the gap.
  await answer(2, ['f', 'e']);
  await answer(3, ['d', 'a']);
  expect(pager.state.get().items).toEqual(['f', 'e', 'd', 'a', 'b', 'c']);

  void pager.catchUp();
  // Five pages without a known id reach `MOST_PAGES_OF_NEWS`, so call 9 asks for the first page
  // anew, and its answer replaces the old items.
  for (const call of [4, 5, 6, 7, 8]) await answer(call, [`news ${call}`]);
  await answer(9, ['news 4']);
  expect(pager.state.get().items).toEqual(['news 4']);

  void pager.loadMore();
  await answer(10, ['news 5']);
  void pager.renew();
  await Promise.resolve();
  void pager.renew();
  // The next news have overtaken these, which are not read any further.
  await answer(11, ['news 6']);
  await answer(12, ['news 6', 'news 4']);
  expect([pager.state.get().items, calls.length]).toEqual([['news 6', 'news 4', 'news 5'], 13]);
});

it('tells of what it could not read, the news too, which can be asked for again until they are there', async () => {
  const { pager, calls, answer } = setUp();
  const heard = jest.fn();
  pager.failures.subscribe(heard);
  void pager.reload();
  await answer(0, new Error('offline'));
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ isTold: true }));

  const { repeat } = heard.mock.lastCall[0];
  void repeat();
  expect(pager.state.get().status).toBe('failed');
  await answer(1, ['a']);
  expect(pager.state.get()).toMatchObject({ status: 'ready', items: ['a'], error: undefined });
  void pager.renew();
  await answer(2, new Error('offline'));
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ isTold: false }));
  void repeat();
  await answer(3, new Error('offline'));
  void pager.refresh();
  await Promise.resolve();
  // The member has asked themselves, and waits for that.
  void repeat();
  await answer(4, ['new', 'a']);
  // The refresh has brought the list up to date and cleared `isBehind`, so an old `repeat` asks
  // for nothing.
  void repeat();
  expect([pager.state.get().items, calls.length]).toEqual([['new', 'a'], 5]);
});

it('shows no failure after news that could not be read, unless somebody waits', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, []);
  const shown = pager.state.get();
  // The next ones come while the first is still being read.
  for (let news = 0; news < 2; news++) {
    void pager.renew();
    await Promise.resolve();
  }
  await answer(2, new Error('offline'));
  expect(pager.state.get()).toEqual(shown);

  void pager.refresh();
  await Promise.resolve();
  // Somebody waits for the refresh, so this `renew` takes over its `refreshing` mark, and a
  // failure is shown this time.
  void pager.renew();
  expect(pager.state.get().refreshing).toBe(true);
  await answer(4, new Error('offline'));
  expect(pager.state.get()).toMatchObject({ status: 'failed', refreshing: false });
});

it('keeps a removed item out of the answer that was already on its way', async () => {
  const { pager, answer } = setUp();
  void pager.reload();
  await answer(0, ['a', 'b']);
  void pager.refresh();
  // The removal is replayed over the answer of call 1, which still holds a.
  pager.remove('a');
  await answer(1, ['a', 'b']);
  expect(pager.state.get().items).toEqual(['b']);
});
