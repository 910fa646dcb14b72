import { useState, type ReactElement } from 'react';

import { usePack } from '@/i18n/usePack';
import { useAppState } from '@/platform/appState';
import { FlashList } from '@/platform/FlashList';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { SectionTitle } from '@/social/discover/SectionTitle';
import { COLUMNS, GRID_PADDING } from '@/social/discover/useTileSize';
import { openPost } from '@/social/post/postNavigation';
import { StyleSheet, View } from '@/ui/primitives';

import { ExploreTile } from './ExploreTile';
import { useExploreItems } from './useExploreItems';

const VIEWABILITY = { itemVisiblePercentThreshold: 30 };

interface Props {
  /** Scrolls with the tiles, and brings its own gutter. */
  header?: ReactElement;
  /** Runs just before a post opens. */
  onOpen?: () => void;
}

/** The "For you" wall of videos. Those in view play silently. */
export function ExploreGrid({ header, onOpen }: Props) {
  const strings = usePack(discoverStrings);
  const items = useExploreItems();
  const isAppActive = useAppState() === 'active';
  const [visibleIds, setVisibleIds] = useState<string[]>([]);

  function open(postId: string) {
    onOpen?.();
    openPost(postId);
  }

  return (
    <FlashList
      data={items}
      numColumns={COLUMNS}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <ExploreTile
          item={item}
          index={index}
          mayPlay={isAppActive && visibleIds.includes(item.id)}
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
      onViewableItemsChanged={({ viewableItems }) => setVisibleIds(viewableItems.map(({ item }) => item.id))}
      maintainVisibleContentPosition={{ disabled: true }}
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
