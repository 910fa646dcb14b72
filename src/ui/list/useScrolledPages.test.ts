/*
 * Drives the hook by hand, with no scroll view drawn: made-up scroll events and sizes go into the
 * `scroller` callbacks, and the index or the calls to `scrollTo` show the outcome.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

import { useScrolledPages } from './useScrolledPages';

const scrolledTo = (y: number, height = 800) =>
  ({
    nativeEvent: { contentOffset: { x: 0, y }, layoutMeasurement: { width: 400, height } },
  }) as NativeSyntheticEvent<NativeScrollEvent>;

it('stays on its page when the pages change their size', async () => {
  const { result, rerender } = await renderHook(
    ({ size }: { size: number }) => {
      const [index, onSelect] = useState(0);
      return { index, ...useScrolledPages({ size, index, onSelect, vertical: true }) };
    },
    { initialProps: { size: 800 } },
  );
  const scrollTo = jest.fn();
  // Read anew each time, as every render makes callbacks that close over its own size and index.
  const pages = () => result.current.scroller;
  pages().ref.current = { scrollTo } as unknown as ScrollViewInstance;
  await act(() => pages().onScroll(scrolledTo(1600)));
  expect(result.current.index).toBe(2);

  // In pages of 500 the old place of 1600 would round to page 3, so the hook must pass over it
  // until the content has its new size.
  await rerender({ size: 500 });
  // The scroller reports its old place, or the end of the shorter pages, before it is told where to go.
  await act(() => pages().onScroll(scrolledTo(1600)));
  // The new size has already made the layout effect scroll. Cleared, the mock shows only the call
  // that follows the layout, to 2 × 500.
  scrollTo.mockClear();
  await act(() => pages().onContentSizeChange(400, 2500));
  expect(scrollTo).toHaveBeenCalledWith({ y: 1000, animated: false });
  await act(() => pages().onScroll(scrolledTo(1000)));
  expect(result.current.index).toBe(2);
});

it('stays on its page when a browser tells of a scroll once another screen covers the pages', async () => {
  const onSelect = jest.fn();
  const { result } = await renderHook(() =>
    useScrolledPages({ size: 800, index: 2, onSelect, vertical: true }),
  );
  // Taken at its word, the offset of 0 would select the first page; the height of 0 gives the
  // hidden pages away.
  await act(() => result.current.scroller.onScroll(scrolledTo(0, 0)));
  expect(onSelect).not.toHaveBeenCalled();
});
