import { useImperativeHandle, useLayoutEffect, useRef, useState, type ReactNode, type Ref } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { RefreshControl, ScrollView, StyleSheet, View } from '@/ui/primitives';

export interface VideoPagerHandle {
  /** Slides on to the next page, if there is one. */
  showNext: () => void;
}

interface Props<Page> {
  ref: Ref<VideoPagerHandle>;
  pages: Page[];
  index: number;
  onIndexChange: (index: number) => void;
  /** Whether the pages beside the one in view have content too. */
  hasNeighbours: boolean;
  /** A finger is on it, or it moves. */
  onTouch: () => void;
  refreshing: boolean;
  onRefresh: () => void;
  renderPage: (page: Page, isCurrent: boolean) => ReactNode;
}

/**
 * One page at a time, full screen. Only the page in view and its two neighbours have any content,
 * which bounds the players better than a recycling list would: the others are empty boxes.
 */
export function VideoPager<Page extends { id: string }>({
  ref,
  pages,
  index,
  onIndexChange,
  hasNeighbours,
  onTouch,
  refreshing,
  onRefresh,
  renderPage,
}: Props<Page>) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [height, setHeight] = useState(0);
  const place = useRef<number>(undefined);

  // The index also changes without a swipe, when pages above it have come or gone. And a browser measures
  // nothing under another screen: the pages are gone there, and the place with them.
  useLayoutEffect(() => {
    if (height === 0) place.current = undefined;
    else if ((place.current ?? 0) !== index)
      scroller.current?.scrollTo({ y: index * height, animated: false });
  }, [index, height]);

  useImperativeHandle(ref, () => ({
    showNext() {
      if (index < pages.length - 1) scroller.current?.scrollTo({ y: (index + 1) * height });
    },
  }));

  return (
    <ScrollView
      ref={scroller}
      testID="video-pager"
      pagingEnabled
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onTouchStart={onTouch}
      onScroll={({ nativeEvent }) => {
        if (height === 0) return;
        onTouch();
        place.current = Math.round(nativeEvent.contentOffset.y / height);
        onIndexChange(place.current);
      }}
      style={styles.pager}
    >
      {height > 0 &&
        pages.map((page, at) => (
          <View key={page.id} aria-hidden={at !== index} style={{ height }}>
            {Math.abs(at - index) <= (hasNeighbours ? 1 : 0) && renderPage(page, at === index)}
          </View>
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
