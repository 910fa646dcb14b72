import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';

import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { useScrolledPages } from '@/ui/list/useScrolledPages';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';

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
  /** Ends once every answer is there. */
  onRefresh: () => unknown;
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
  const [height, setHeight] = useState(0);
  const refreshControl = useRefreshControl({ refreshing, refresh: onRefresh });
  const { scroller, show } = useScrolledPages({
    size: height,
    index,
    onSelect: onIndexChange,
    vertical: true,
  });

  useImperativeHandle(ref, () => ({
    showNext() {
      if (index < pages.length - 1) show(index + 1, true);
    },
  }));

  return (
    <ScrollView
      {...scroller}
      testID="video-pager"
      pagingEnabled
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onTouchStart={onTouch}
      onScroll={(event) => {
        if (height > 0) onTouch();
        scroller.onScroll(event);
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
