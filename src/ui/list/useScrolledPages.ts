import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  useWindowDimensions,
} from 'react-native';

import { scrolledFromStart, scrollPlace } from '@/platform/scrolledFromStart';

interface Options {
  /** The length of a page, with the gap to the next one. Zero while there are none. */
  size: number;
  index: number;
  /** The member has scrolled to another page. */
  onSelect: (index: number) => void;
  vertical?: boolean;
}

/**
 * Pages of one size in a scroll view, which is as wide as the window unless it is vertical. The page in view stays
 * there when all change their size, as on a foldable's other display: a scroll view alone keeps the distance.
 */
export function useScrolledPages({ size, index, onSelect, vertical }: Options) {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollViewInstance>(null);
  const shown = useRef({ index: 0, size });
  const length = useRef(0);

  function show(page: number, animated = false) {
    const place = page * size;
    scroller.current?.scrollTo(
      vertical ? { y: place, animated } : { x: scrollPlace(place, length.current, width), animated },
    );
  }

  const hold = useEffectEvent(() => {
    // A browser measures nothing under another screen: the pages are gone there, and the place with them.
    if (size === 0 || shown.current.size === 0) shown.current = { index: 0, size };
    // The index also changes without a scroll, when pages above it have come or gone.
    if (shown.current.index !== index || shown.current.size !== size) show(index);
  });
  useLayoutEffect(() => hold(), [index, size]);

  return {
    show,
    scroller: {
      ref: scroller,
      scrollEventThrottle: 16,
      // Android scrolls before it lays out, so only now it can reach every page.
      onContentSizeChange(contentWidth: number, contentHeight: number) {
        length.current = vertical ? contentHeight : contentWidth;
        if (shown.current.size === size) return;
        shown.current.size = size;
        show(index);
      },
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        // Until the pages are laid out anew, the place is measured in the old ones.
        if (size === 0 || shown.current.size !== size) return;
        // A browser tells the end of a scroll late, and by then the pages may be hidden and stand at none.
        if (nativeEvent.layoutMeasurement.height === 0) return;
        const place = vertical ? nativeEvent.contentOffset.y : scrolledFromStart(nativeEvent);
        shown.current.index = Math.round(place / size);
        onSelect(shown.current.index);
      },
    },
  };
}
