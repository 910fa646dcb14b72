/*
 * Lays out story rings in a horizontal list, with a header before them and one extra element among
 * them. It holds no state: a tap reports the position in `data`, which StoryList takes as the
 * viewer's first page, so the order drawn here must be the order of `data`.
 */
import type { ReactElement } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { FlashList } from '@/platform/FlashList';
import { storyStrings } from '@/social/stories/storyStrings';
import type { StoryUser } from '@/social/stories/StoryUser';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { wp } from '@/ui/theme/scaling';

import { RING_SIZE, StoryRing } from './StoryRing';

/**
 * Counted from zero. Five members give min(2, 4) = 2, and two give min(2, 1) = 1, the last. The
 * extra element sits inside a cell, so with no members it isn't drawn.
 */
const THIRD = 2;

interface Props {
  data: StoryUser[];
  listHeaderComponent: ReactElement;
  /** Follows the third ring, or the last of fewer. */
  afterThird: ReactElement;
  handleStoryItemPress: (position: number) => void;
}

export function StoryCircleListView({ data, listHeaderComponent, afterThird, handleStoryItemPress }: Props) {
  return (
    <View style={styles.row}>
      <FlashList
        horizontal
        data={data}
        showsHorizontalScrollIndicator={false}
        keyExtractor={(_, position) => String(position)}
        contentContainerStyle={styles.content}
        ListHeaderComponent={listHeaderComponent}
        renderItem={({ item, index }) => (
          <View style={styles.cell}>
            <StoryCircleListItem item={item} onPress={() => handleStoryItemPress(index)} />
            {index === Math.min(THIRD, data.length - 1) && afterThird}
          </View>
        )}
      />
    </View>
  );
}

function StoryCircleListItem({ item, onPress }: { item: StoryUser; onPress: () => void }) {
  const strings = usePack(storyStrings);
  // Either flag greys the ring: `seen` is the one that `markRingSeen` sets locally before the next
  // load. The spoken label follows the same choice.
  const isSeen = item.isFullStoryViewed || item.seen;
  return (
    <Touchable
      accessibilityLabel={fill(isSeen ? strings.seenStoryOf : strings.storyOf, { name: item.username })}
      onPress={onPress}
    >
      <StoryRing picture={item.avatarUrl} name={item.username} coloured={!isSeen} />
    </Touchable>
  );
}

/**
 * The 24 beyond the ring hold the name, which takes a margin of 4 and a line of 18.
 */
const styles = StyleSheet.create({
  row: { height: RING_SIZE + 24, marginVertical: 8 },
  content: { paddingHorizontal: wp(3) },
  cell: { flexDirection: 'row', gap: 10, paddingEnd: 10 },
});
