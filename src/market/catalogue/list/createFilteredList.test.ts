/*
 * Drives the list without its views, through the methods that the screen's controls call, against
 * a sandbox that answers the product requests. A test prepares answers, delays or failures for a
 * route, awaits a method, then compares the state and the recorded queries. Covered are
 * overlapping loads, paging, the sheet, the submitted search and what stays after a failure.
 */
import { waitFor } from '@testing-library/react-native';

import { EMPTY_DRAFT, toFilters } from '@/market/catalogue/filters/filterDraft';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createFilteredList, type FilteredList } from './createFilteredList';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

const chipsOf = (list: FilteredList) => list.state.get().chips.map(({ value }) => value);

it('lets only the latest load change the list', async () => {
  const list = createFilteredList({}, jest.fn());
  await sandbox.delay('GET products', 400);
  const slow = list.handleApplyFilters({ selctedArticle: 'Used' });
  // The first request has to be out before the second load begins, or nothing would be overtaken.
  // When the slow answer arrives, its signal is aborted and `load` returns before it touches chips
  // or products.
  await waitFor(async () => expect(await sandbox.requests('GET products')).toHaveLength(1));
  await Promise.all([slow, list.handleApplyFilters({ selctedArticle: 'Renewed' })]);

  expect(chipsOf(list)).toEqual(['Renewed']);
  expect(list.state.get().products?.map(({ id }) => id)).toEqual(['522', '556']);
});

it('goes on to every product of a category, unless the buyer chose how many there are to be', async () => {
  const list = createFilteredList({}, jest.fn());
  const ids = () =>
    list.state
      .get()
      .products?.map(({ id }) => id)
      .join(' ');
  // The pages overlap: 1 2, then 2 3, then 3. Joined by id they give 1 2 3 after the second, and
  // the third adds nothing new, which ends the paging. No answer carries a total, so until then
  // `more` stays "some".
  for (const items of [[{ id: 1 }, { id: 2 }], [{ id: 2 }, { id: 3 }], [{ id: 3 }]])
    await sandbox.answer('GET products', { items });
  await list.handleApplyFilters({ categoryId: '7' });
  await list.loadMore();
  expect([ids(), list.state.get().more]).toEqual(['1 2 3', 'some']);
  await list.loadMore();
  expect([ids(), list.state.get().more]).toEqual(['1 2 3', 'none']);
  expect((await sandbox.requests('GET products')).map(({ query }) => query.page)).toEqual(['1', '2', '3']);

  // An untouched sheet sends a limit too. Its start value counts as no choice, so more may follow,
  // whereas the 10 below is a choice and ends the paging at once.
  await list.handleApplyFilters(toFilters(EMPTY_DRAFT));
  expect(list.state.get().more).toBe('some');
  await list.handleApplyFilters({ limit: 10 });
  expect(list.state.get().more).toBe('none');
});

it('asks a service that knows no pages once more, also where popular products are picked from what it answers', async () => {
  const list = createFilteredList({ isPopularProducts: true }, jest.fn());
  // Only the first item carries both flags, so one product is shown. Paging counts all that was
  // read instead: two, and still two after the same answer comes again.
  const items = [{ id: 1, isAdvertise: true, isActiveToday: true }, { id: 2 }];
  await sandbox.answer('GET products', { items });
  await sandbox.answer('GET products', { items });
  await list.handleApplyFilters({});
  await list.loadMore();
  expect([list.state.get().products?.length, list.state.get().more]).toEqual([1, 'none']);
});

it('leaves a sheet closed that was dismissed during its load', async () => {
  const list = createFilteredList({}, jest.fn());
  list.openSheet();
  const applying = list.handleApplyFilters({});
  // `handleApplyFilters` has closed the sheet before its first await, and nothing in `load` writes
  // `isSheetOpen`, so the end of the load cannot open it again.
  list.closeSheet();
  await applying;
  expect(list.state.get().isSheetOpen).toBe(false);
});

it('goes on searching for what was submitted, not for what the box holds by now', async () => {
  const list = createFilteredList({}, jest.fn());
  await list.handleTextChange('mug');
  await list.handleSearch();
  await list.handleTextChange('teap');
  // The submitted "mug" is carried over from the filters, and `load` prefers it to the text in the
  // box, so "teap" is never sent.
  await list.handleApplyFilters({ selctedArticle: 'Used' });
  expect((await sandbox.requests('GET products')).at(-1)?.query.name).toBe('mug');
});

// The chip's value includes the quotes, since `loadedChips` adds them and a chip is matched by its
// whole value.
it.each([
  ['removing its chip', (list: FilteredList) => list.removeFilter({ type: 'search', value: '"camera"' })],
  ['emptying the box', (list: FilteredList) => list.handleTextChange('')],
])('keeps a search through the sheet, and ends it by %s', async (_way, end) => {
  const list = createFilteredList({}, jest.fn());
  await list.handleTextChange('camera');
  await list.handleSearch();
  await list.handleApplyFilters({ selctedArticle: 'Used' });
  expect(chipsOf(list)).toEqual(['Used', '"camera"']);

  await end(list);
  expect(chipsOf(list)).toEqual(['Used']);
  // The whole query is compared, so a leftover name would fail. Removing the chip must also empty
  // the box, because `load` falls back on its text and would search for "camera" again.
  expect((await sandbox.requests('GET products')).at(-1)?.query).toEqual({ page: '1', condition: 'Used' });
});

it('still names the filter of the products on show when its removal fails, and removes it by the next tap', async () => {
  const list = createFilteredList({}, jest.fn());
  await list.handleApplyFilters({ selctedArticle: 'Used', selctedTypeArtical: 'asc' });
  const chips = chipsOf(list);
  const used = { type: 'type', value: 'Used' } as const;
  await sandbox.fail('GET products');
  await list.removeFilter(used);
  // The chip was taken off before the request, and the failure puts it back. The filters stay
  // without the condition, yet the chip can be tapped again to repeat the load.
  expect(chipsOf(list)).toEqual(chips);
  await list.removeFilter(used);
  expect(chipsOf(list)).toEqual(chips.filter((value) => value !== 'Used'));
});

it('goes on with the products on show after others failed to load', async () => {
  // With a total of 3, the first page gives 1 and 2 and the second gives 2 and 3. Three different
  // products reach the total, so `more` ends as "none".
  const page = (first: number) => ({ total: 3, items: [{ id: first }, { id: first + 1 }] });
  const list = createFilteredList({}, jest.fn());
  await sandbox.answer('GET products', page(1));
  await list.handleApplyFilters({ selctedArticle: 'Used', selctedTypeArtical: 'asc' });
  await sandbox.fail('GET products');
  await list.removeFilter({ type: 'type', value: 'Used' });
  expect(list.state.get().more).toBe('some');
  await sandbox.answer('GET products', page(2));
  await list.loadMore();
  expect(list.state.get()).toMatchObject({ products: [{ id: '1' }, { id: '2' }, { id: '3' }], more: 'none' });
  // The next page is asked for with the filters of the products on show, so the condition is still
  // sent although its removal was tried in between.
  expect((await sandbox.requests('GET products')).at(-1)?.query).toMatchObject({
    page: '2',
    condition: 'Used',
  });
});
