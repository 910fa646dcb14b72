/*
 * Lists the posts in a horizontal row and keeps the selected one in view. The selection belongs to
 * the parent: a tap on another card calls onSelect, the new selectedId comes back as a prop, and
 * the effect then scrolls to that card. A selection made on the map takes the same path.
 */
import { useEffect, useRef } from 'react';

import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { FlashList, type FlashListRef } from '@/platform/FlashList';
import { StyleSheet, View } from '@/ui/primitives';

import type { NearbyPost } from './nearbyApi';
import { PostCard } from './PostCard';

const SCROLL_DELAY_MS = 50;

interface Props {
  posts: readonly NearbyPost[];
  selectedId?: string;
  me?: { lat: number; lng: number };
  onSelect: (id: string) => void;
}

/** The posts of the map in a row. The first tap selects one, the next opens it. */
export function PostCards({ posts, selectedId, me, onSelect }: Props) {
  const listRef = useRef<FlashListRef<NearbyPost>>(null);
  // Is -1 when nothing is selected or the selected post is not in the list; the effect then leaves
  // the row where it is.
  const index = posts.findIndex(({ id }) => id === selectedId);

  useEffect(() => {
    if (index < 0) return undefined;
    const timer = setTimeout(
      () => void listRef.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 }),
      SCROLL_DELAY_MS,
    );
    // A newer index, or unmounting, cancels a scroll that is still waiting.
    return () => clearTimeout(timer);
  }, [index]);

  if (posts.length === 0) return null;
  return (
    <View style={styles.row}>
      <FlashList
        ref={listRef}
        horizontal
        data={posts}
        extraData={[selectedId, me]}
        keyExtractor={({ id }) => id}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
        renderItem={({ item }) => (
          <PostCard
            post={item}
            me={me}
            isSelected={item.id === selectedId}
            onPress={() =>
              item.id === selectedId ? navigate(screens.PostDetail, { postId: item.id }) : onSelect(item.id)
            }
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { height: 124 }, content: { paddingHorizontal: 11 } });
