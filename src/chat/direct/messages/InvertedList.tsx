/*
 * Shows items from the bottom up, or the centred empty element when there are none, and scrolls
 * down by itself when asked to follow. Following rests on the id of the first item alone, so older
 * items added at the far end, or a change within the newest one, cause no scroll.
 */
import { type ReactElement, useEffect, useRef } from 'react';

import { BottomUpList, type BottomUpScroll } from '@/ui/list/BottomUpList';
import { StyleSheet, View } from '@/ui/primitives';

interface Props<Item> {
  /** The first stands at the bottom. */
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  empty: ReactElement;
  /** Scrolls to the bottom when a new item arrives there. */
  followsNewest?: boolean;
  onEndReached?: () => void;
}

export function InvertedList<Item extends { id: string }>({
  items,
  renderItem,
  empty,
  followsNewest,
  onEndReached,
}: Props<Item>) {
  const list = useRef<BottomUpScroll>(null);
  const followedId = followsNewest ? items[0]?.id : undefined;
  // Effects run after the list is mounted, so the step from no items to one finds the ref filled.
  useEffect(() => {
    if (followedId) list.current?.showNewest();
  }, [followedId]);

  if (items.length === 0) return <View style={styles.empty}>{empty}</View>;
  return (
    <BottomUpList
      scroll={list}
      items={items}
      renderItem={renderItem}
      onReachTop={onEndReached}
      reachThreshold={0.1}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
  content: { paddingVertical: 8 },
});
