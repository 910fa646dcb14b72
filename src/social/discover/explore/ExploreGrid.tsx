import { sortBy } from 'es-toolkit';
import { useState, type ReactElement } from 'react';

import { usePack } from '@/i18n/usePack';
import { useAppState } from '@/platform/appState';
import { FlashList } from '@/platform/FlashList';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { SectionTitle } from '@/social/discover/SectionTitle';
import { COLUMNS, GRID_PADDING } from '@/social/discover/useTileSize';
import { openPost } from '@/social/post/postNavigation';
import { StyleSheet, View } from '@/ui/primitives';

import { hasVideo } from './ExploreItem';
import { ExploreTile } from './ExploreTile';
import { useExploreItems } from './useExploreItems';

const VIEWABILITY = { itemVisiblePercentThreshold: 30, minimumViewTime: 250 };
/** Each has a decoder of its own, of which a phone has a handful. */
const MOST_PLAYING = 4;

/** The `count` places in the middle. */
function middleOf<Item>(items: readonly Item[], count: number): Item[] {
  const first = Math.max(0, Math.floor((items.length - count) / 2));
  return items.slice(first, first + count);
}

interface Props {
  /** Scrolls with the tiles, and brings its own gutter. */
  header?: ReactElement;
  /** Runs just before a post opens. */
  onOpen?: () => void;
}

/** The "For you" wall of videos. Those in the middle play silently, and none while the wall flies by. */
export function ExploreGrid({ header, onOpen }: Props) {
  const strings = usePack(discoverStrings);
  const items = useExploreItems();
  const isAppActive = useAppState() === 'active';
  const [playingIds, setPlayingIds] = useState<string[]>([]);
  const [isFlying, setFlying] = useState(false);

  function open(postId: string) {
    onOpen?.();
    openPost(postId);
  }

  return (
    <FlashList
      testID="explore"
      data={items}
      numColumns={COLUMNS}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <ExploreTile
          item={item}
          index={index}
          mayPlay={isAppActive && !isFlying && playingIds.includes(item.id)}
          onPress={open}
        />
      )}
      ListHeaderComponent={
        <>
          <View style={styles.header}>{header}</View>
          {items.length > 0 && <SectionTitle title={strings.exploreForYou} />}
        </>
      }
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={({ viewableItems }) => {
        const videos = sortBy(viewableItems, ['index']).filter(({ item }) => hasVideo(item));
        setPlayingIds(middleOf(videos, MOST_PLAYING).map(({ item }) => item.id));
      }}
      onScrollBeginDrag={() => setFlying(false)}
      // Also comes when a finger lifts off a list at rest.
      onMomentumScrollBegin={({ nativeEvent }) => setFlying(Boolean(nativeEvent.velocity?.y))}
      onMomentumScrollEnd={() => setFlying(false)}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.grid}
    />
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: GRID_PADDING, paddingBottom: 60 },
  header: { marginHorizontal: -GRID_PADDING },
});
