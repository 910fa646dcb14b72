import { type ReactElement, useEffect, useRef } from 'react';
import { FlatList } from 'react-native';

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

/** Not a FlashList: inverted, that one goes blank in the browser once scrolled. */
export function InvertedList<Item extends { id: string }>({
  items,
  renderItem,
  empty,
  followsNewest,
  onEndReached,
}: Props<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const followedId = followsNewest ? items[0]?.id : undefined;
  useEffect(() => {
    if (followedId) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [followedId]);

  if (items.length === 0) return <View style={styles.empty}>{empty}</View>;
  return (
    <FlatList
      ref={list}
      inverted
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      windowSize={11}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.1}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
  content: { paddingVertical: 8 },
});
