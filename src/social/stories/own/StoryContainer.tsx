/*
 * Plays a list of stories with a header above and the music and footer below. The playback object
 * from usePlayback goes to both the stage and the top, so they show the same place, and its story
 * and index decide what the options and the footer act on. The stage reports holds and busy
 * stickers back into state here, which in turn pauses playback. The end of the list and the close
 * button go to the host through onComplete, while the stage's onLeave and the opening of music
 * call goBack.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getName } from '@/core/format/names';
import { cleanProfileUrl } from '@/core/format/urls';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { MusicLabel } from '@/media/music/MusicLabel';
import { musicOfFiles } from '@/media/music/musicOfFiles';
import { goBack } from '@/navigation/navigate';
import { ChromeFade } from '@/social/stories/playback/ChromeFade';
import { useSideMargin } from '@/social/stories/playback/storyFrame';
import { StoryHeader } from '@/social/stories/playback/StoryHeader';
import { StoryStage } from '@/social/stories/playback/StoryStage';
import { StoryTop } from '@/social/stories/playback/StoryTop';
import { usePlayback } from '@/social/stories/playback/usePlayback';
import type { StoryAuthor } from '@/social/stories/routes';
import { storyStickers } from '@/social/stories/stickers/overlay/storyStickers';
import { isStoryOf, type StoryItem } from '@/social/stories/StoryItem';
import { storyStrings } from '@/social/stories/storyStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { StoryFooter } from './StoryFooter';
import { Viewstory } from './Viewstory';

const PICTURE_MS = 7000;

interface Props {
  data: StoryItem[];
  userProfile: StoryAuthor;
  /** Someone else's stories: no options. */
  readOnly?: boolean;
  /**
   * Pauses from outside and also hides the header and the bottom part.
   */
  pauseStory: boolean;
  /** A request to close. It names the last story when the member has stepped past it. */
  onComplete: (watchedToEnd?: StoryItem) => void;
  /**
   * Gets the story on show at the moment of the press.
   */
  onPressMore: (story: StoryItem) => void;
  onUserClick: () => void;
  /** Turns on the footer. */
  onPressViewedUser?: (index: number) => void;
  /**
   * Handed on to the footer, so it does nothing without onPressViewedUser.
   */
  onRefreshMyStory?: () => unknown;
  /** Opens with a second view of the story, which is empty so far. */
  showViewStory?: boolean;
}

/** Plays one list of stories as a whole screen. */
export function StoryContainer({
  data,
  userProfile,
  readOnly = false,
  pauseStory,
  onComplete,
  onPressMore,
  onUserClick,
  onPressViewedUser,
  onRefreshMyStory,
  showViewStory,
}: Props) {
  const strings = usePack(storyStrings);
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const myId = useCurrentUser()?.id;
  const [isHeld, setIsHeld] = useState(false);
  const [isStickerBusy, setIsStickerBusy] = useState(false);
  // A busy sticker is left out on purpose of this test: it pauses playback below but keeps the
  // header and footer in sight.
  const isChromeHidden = pauseStory || isHeld;
  const picture = cleanProfileUrl(userProfile.avatarUrl);

  const playback = usePlayback({
    stories: data,
    pictureMs: PICTURE_MS,
    paused: isChromeHidden || isStickerBusy,
    afterPause: 'stretch',
    // Only a finish forwards names the last story. Stepping back past the first one gives
    // undefined, so the host does not take the list as watched; an empty list gives undefined as
    // well.
    onFinish: (direction) => onComplete(direction === 'next' ? data.at(-1) : undefined),
  });
  // The story may be undefined, and then the header has no date and neither the options button nor
  // the bottom part is drawn.
  const { story, index } = playback;
  const margin = useSideMargin(story);

  // Members own a story here only when it is theirs and the screen is not readOnly, so their own
  // stories opened with readOnly play like someone else's. The close button wraps onComplete so
  // that no press event is taken for a watched story. MusicLabel is left out when the story's
  // stickers already hold a music label, which would otherwise show the song twice.
  return (
    <View style={styles.screen}>
      <StoryStage
        playback={playback}
        isOwner={!readOnly && isStoryOf(myId, story)}
        avatarUrl={picture}
        loop
        onHold={setIsHeld}
        onStickerBusy={setIsStickerBusy}
        onLeave={goBack}
      />
      <StoryTop playback={playback} margin={margin} hidden={isChromeHidden}>
        <StoryHeader
          name={getName(userProfile)}
          picture={picture}
          createdAt={story?.createdAt}
          onPressAuthor={onUserClick}
          onClose={() => onComplete()}
        >
          {story && !readOnly && (
            <IconButton
              icon="more-horizontal"
              label={strings.storyOptions}
              color={P.white}
              onPress={() => onPressMore(story)}
            />
          )}
        </StoryHeader>
      </StoryTop>
      {story && (
        <ChromeFade hidden={isChromeHidden} style={[styles.bottom, { bottom: insets.bottom + 16 }]}>
          {!storyStickers(story).musicLabel && (
            <MusicLabel
              music={musicOfFiles(story.files)}
              active={!playback.isPaused}
              maxWidth={0.8 * width}
              onBeforeOpen={goBack}
            />
          )}
          {!readOnly && onPressViewedUser && (
            <StoryFooter
              story={story}
              onPressViewers={() => onPressViewedUser(index)}
              onRefreshMyStory={onRefreshMyStory}
            />
          )}
        </ChromeFade>
      )}
      {showViewStory && <Viewstory />}
    </View>
  );
}

/**
 * The distance of bottom from the screen's edge is set inline, because it depends on the device's
 * insets: an inset of 34 gives 50.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.black },
  bottom: { position: 'absolute', start: 16, end: 16, gap: 8 },
});
