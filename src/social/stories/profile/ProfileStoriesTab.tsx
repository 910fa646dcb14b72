/*
 * Lays out a member's current stories in a three-column grid, with the drafts above it on one's
 * own profile. One `useLoad` feeds the grid, and its `reload` is shared by everything that can
 * make the list stale: a change of highlights, a return to this screen, the opened story screen
 * and the retry button. `isOwn` decides the source as well as which actions are offered.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { AddToHighlightSheet } from '@/social/stories/highlights/AddToHighlightSheet';
import { useOnHighlightsChanged } from '@/social/stories/highlights/highlightChanges';
import { fetchMyStories, fetchStoriesOf } from '@/social/stories/storiesApi';
import { storyStrings } from '@/social/stories/storyStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

import { DraftsStrip } from './DraftsStrip';
import { StoryCell } from './StoryCell';

const COLUMNS = 3;
const GAP = 2;

/** A member's drafts and current stories. It is part of the profile's own list, and one page at most. */
export function ProfileStoriesTab({ userId, isOwn = true }: { userId: string; isOwn?: boolean }) {
  const strings = usePack(storyStrings);
  // Rounded down so that a row fits: a width of 390 gives (390 - 4) / 3 = 128, and 3 * 128 + 4 =
  // 388. At 129 the row would need 391 and the third cell would wrap.
  const cellSize = Math.floor((useWindowDimensions().width - (COLUMNS - 1) * GAP) / COLUMNS);
  const {
    data: stories = [],
    status,
    reload,
  } = useLoad([userId, isOwn], () => (isOwn ? fetchMyStories() : fetchStoriesOf(userId)));
  // Stays set after the sheet closes, so the sheet remains mounted and closes through `visible`
  // instead of vanishing.
  const [starredId, setStarredId] = useState<string>();
  const highlights = useSheet();
  useOnHighlightsChanged(reload);
  useOnReturn(useIsWatched(), reload);

  function star(storyId: string) {
    setStarredId(storyId);
    highlights.open();
  }

  // A press hands over the stories from that cell onward: the third of five opens with stories 3
  // to 5. The empty state waits for "ready", so it does not flash up while the list is loading.
  return (
    <>
      {isOwn && <DraftsStrip userId={userId} cellSize={cellSize} />}
      <View style={styles.grid}>
        {stories.map((story, index) => (
          <StoryCell
            key={story.id}
            story={story}
            size={cellSize}
            label={fill(strings.storyNumber, { n: index + 1 })}
            onPress={() =>
              navigate(screens.Yourstory, {
                data: stories.slice(index),
                onRefreshMyStory: reload,
                readOnly: !isOwn,
              })
            }
            onStar={isOwn ? () => star(story.id) : undefined}
          />
        ))}
      </View>
      {stories.length === 0 && status === 'ready' && <EmptyState icon="clock" title={strings.noStories} />}
      {status === 'failed' && <ErrorState onRetry={reload} />}
      {starredId && (
        <AddToHighlightSheet visible={highlights.visible} storyId={starredId} onClose={highlights.close} />
      )}
    </>
  );
}

/**
 * `GAP` must be the same value that `cellSize` subtracts, or three cells no longer fit in a row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: GAP },
});
