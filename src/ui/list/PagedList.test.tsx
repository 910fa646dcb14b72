/*
 * Runs `PagedList` on a real `usePagedList` whose page requests stay open until the test settles
 * them. The list of requested page numbers shows which page each scroll, pull or retry asked for.
 * Retry is found by its role and name, which fails if two such buttons are on screen at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { Page } from '@/lib/createPager';
import { usePagedList } from '@/lib/usePagedList';
import { deferredCalls } from '@/testing/deferred';
import { Text } from '@/ui/primitives';

import { PagedList } from './PagedList';

/**
 * `shown` is spread last, so a test can draw fewer rows than the source holds.
 */
async function renderList(shown: { items?: [] } = {}) {
  const pages = deferredCalls<Page<{ id: string }>, [number, unknown]>();

  function List() {
    const source = usePagedList(['rows'], pages.fn);
    return (
      <PagedList testID="list" source={source} renderItem={({ item }) => <Text>{item.id}</Text>} {...shown} />
    );
  }

  await render(<List />);
  return {
    pagesAsked: () => pages.calls.map(({ args: [page] }) => page),
    // Both `answer` and `fail` settle the latest request only; an earlier one that is still open
    // stays open.
    answer: (ids: string[], hasMore: boolean) =>
      act(async () => pages.calls.at(-1)?.resolve({ items: ids.map((id) => ({ id })), hasMore })),
    fail: () => act(async () => pages.calls.at(-1)?.reject(new Error('Offline'))),
  };
}

const pressRetry = () => fireEvent.press(screen.getByRole('button', { name: 'Try again' }));

test('a failed first page is not shown as an empty list', async () => {
  const { answer, fail } = await renderList();
  await fail();
  expect(screen.queryByText('Nothing here yet')).toBeNull();

  await pressRetry();
  await answer([], false);
  expect(screen.getByText('Nothing here yet')).toBeTruthy();
});

test('it pages past an empty page, and a failed page waits for its retry', async () => {
  const { answer, fail, pagesAsked } = await renderList();
  await answer([], true);
  await fail();
  // Page 2 was asked for without any scrolling, since a list without rows has no end to reach.
  // After it fails, nothing more is requested until the retry.
  expect(pagesAsked()).toEqual([1, 2]);

  await pressRetry();
  await answer(['first row'], false);
  expect(pagesAsked()).toEqual([1, 2, 2]);
  expect(screen.getByText('first row')).toBeTruthy();
});

test('a next page that failed can still be asked for after a pull in vain', async () => {
  const { answer, fail, pagesAsked } = await renderList();
  await answer(['first row'], true);
  // Reaching the end is what asks for page 2 here, as there is a row. The list also remembers it,
  // so the footer can still offer a retry after the failed pull.
  await fireEvent(screen.getByTestId('list'), 'endReached');
  await fail();
  await act(async () => screen.getByTestId('list').props.refreshControl.props.onRefresh());
  await fail();
  await pressRetry();
  expect(pagesAsked()).toEqual([1, 2, 1, 2]);
});

test('a pull in vain is told of once where no rows have come yet', async () => {
  const { answer, fail, pagesAsked } = await renderList();
  await answer([], true);
  await fail();
  await act(async () => screen.getByTestId('list').props.refreshControl.props.onRefresh());
  await fail();
  await pressRetry();
  await answer([], true);
  // The retry after the failed pull asks for page 1 again, not page 2. Page 2 follows by itself
  // once page 1 has come back empty.
  expect(pagesAsked()).toEqual([1, 2, 1, 1, 2]);
});

test('whoever scrolls far down has their place held, without the rows being put into the window anew', async () => {
  const { answer } = await renderList();
  await answer(['first row'], false);
  // The phone decides by whether there is any such setting how the rows hang in the window.
  const placeHeld = () => screen.getByTestId('list').props.maintainVisibleContentPosition;
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: { contentOffset: { x: 0, y }, layoutMeasurement: { width: 400, height: 800 } },
    });
  // Taken at the top, far down and at the top again. The setting is there each time and only its
  // index changes: 1e6 lies far beyond the single row, while 0 includes it.
  const places = [placeHeld()];
  await scrollTo(2000);
  places.push(placeHeld());
  await scrollTo(0);
  places.push(placeHeld());
  expect(places).toEqual([1e6, 0, 1e6].map((minIndexForVisible) => ({ minIndexForVisible })));
});

test('whoever sees none of the rows that have come finds a way on after a pull in vain', async () => {
  const { answer, fail, pagesAsked } = await renderList({ items: [] });
  await answer(['hidden row'], true);
  // Page 2 is already on its way, because no row is drawn. The pull asks for page 1, and that is
  // the request which then fails.
  await act(async () => screen.getByTestId('list').props.refreshControl.props.onRefresh());
  await fail();
  await pressRetry();
  expect(pagesAsked()).toEqual([1, 2, 1, 2]);
});
