/*
 * Plays one member's stories, with header, options and reply bar around the stage. `usePlayback`
 * holds the current story and its clock, and this component feeds it the reasons to wait, which
 * the children report through callbacks. In a viewer several of these are mounted at once, so much
 * here depends on `isCurrent`: playing, reporting a story as shown, the reply bar and passing on
 * the end of the list. Each change of `isCurrent` also sets the page back for a fresh start.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useOnChange } from '@/lib/useOnChange';
import { openProfile } from '@/social/post/postNavigation';
import { useSideMargin } from '@/social/stories/playback/storyFrame';
import { StoryHeader } from '@/social/stories/playback/StoryHeader';
import { StoryStage } from '@/social/stories/playback/StoryStage';
import { StoryTop } from '@/social/stories/playback/StoryTop';
import { usePlayback, type Direction } from '@/social/stories/playback/usePlayback';
import { ReactionBurst, type ReactionBurstHandle } from '@/social/stories/reply/ReactionBurst';
import { StoryReplyBar } from '@/social/stories/reply/StoryReplyBar';
import { isVideoStory, type StoryItem } from '@/social/stories/StoryItem';
import type { StoryUser } from '@/social/stories/StoryUser';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { PlayerOptions } from './PlayerOptions';

/**
 * Also used for a video that gives no length.
 */
const STORY_MS = 10_000;

interface Props {
  /** The owner, with the stories to play. */
  stories: StoryUser;
  /** A page plays only while its `index` is the viewer's `currentPage`. */
  index?: number;
  currentPage?: number;
  paused?: boolean;
  onFinish: (direction: Direction) => void;
  onClosePress: () => void;
  onStorySeen?: (report: { story: StoryItem }) => void;
  /** Runs after a story was reported. */
  onRefreshStory?: () => unknown;
}

/** The player of one member's stories. */
export function StoryListItem({
  stories: owner,
  index = 0,
  currentPage = 0,
  paused = false,
  onFinish,
  onClosePress,
  onStorySeen,
  onRefreshStory,
}: Props) {
  const isOwner = useCurrentUser()?.id === owner.id;
  const burst = useRef<ReactionBurstHandle>(null);
  const [isHeld, setIsHeld] = useState(false);
  const [isStickerBusy, setIsStickerBusy] = useState(false);
  const [isTyping, setIsTyping] = useState(false);
  const [isInOptions, setIsInOptions] = useState(false);
  const isCurrent = index === currentPage;

  // Any single reason is enough to pause, and all must be gone before time runs. `afterPause` is
  // left at "continue", so a picture held after 4 s has 6 s left on release.
  const playback = usePlayback({
    stories: owner.story,
    pictureMs: STORY_MS,
    paused: !isCurrent || paused || isHeld || isStickerBusy || isTyping || isInOptions,
    // A page beside the current one must not turn the viewer.
    onFinish: (direction) => isCurrent && onFinish(direction),
  });
  const { story } = playback;
  const margin = useSideMargin(story);

  // An effect event reads the latest `onStorySeen`, so a new callback from the parent does not
  // report the same story twice.
  const reportShown = useEffectEvent((shown: StoryItem) => onStorySeen?.({ story: shown }));
  // Runs for the first story, after each step, and again when the page comes back to the front.
  useEffect(() => {
    if (isCurrent && story) reportShown(story);
  }, [isCurrent, story]);

  // A page that is turned back to plays its story from the beginning. A video does so by loading again.
  useOnChange(isCurrent, () => {
    // The reply bar is unmounted when the page stops being current, so the flag is cleared here
    // instead of relying on its blur. Left set, it would keep the page paused on return.
    setIsTyping(false);
    // `unload` puts a video back to loading, and its time starts with the next `start`. A loaded
    // picture gets a new run at once, which resets its played time to 0. A picture still loading
    // is left alone, as its own load will start it.
    if (story && isVideoStory(story)) playback.unload();
    else if (!playback.isLoading) playback.start();
  });

  /** A tap beside a reply that is being written only closes the keyboard. */
  const step = (direction: Direction) => (isTyping ? Keyboard.dismiss() : playback.step(direction));

  function openOwner() {
    onClosePress();
    openProfile(owner.id);
  }

  // The stage gets the wrapped `step`, so its taps respect an open keyboard, while `StoryTop` gets
  // the plain playback.
  return (
    <View style={styles.page}>
      <StoryStage
        playback={{ ...playback, step }}
        isOwner={isOwner}
        avatarUrl={owner.avatarUrl}
        still={!isCurrent}
        onHold={setIsHeld}
        onStickerBusy={setIsStickerBusy}
        onLeave={onClosePress}
      />
      <StoryTop playback={playback} margin={margin} hidden={isHeld}>
        <StoryHeader
          name={owner.username}
          picture={owner.avatarUrl}
          createdAt={story?.createdAt}
          onPressAuthor={openOwner}
          onClose={onClosePress}
        >
          {story && (
            <PlayerOptions
              owner={owner}
              storyId={story.id}
              isCurrent={isCurrent}
              canReport={!isOwner}
              onBusy={setIsInOptions}
              onLeave={onClosePress}
              onReported={onRefreshStory}
            />
          )}
        </StoryHeader>
      </StoryTop>
      {story && isCurrent && (
        <StoryReplyBar
          ownerId={owner.id}
          ownerName={owner.username}
          story={story}
          onFocus={() => setIsTyping(true)}
          onBlur={() => setIsTyping(false)}
          onReact={(emoji) => burst.current?.fire(emoji)}
        />
      )}
      <ReactionBurst ref={burst} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: P.black } });
