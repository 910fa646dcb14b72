/*
 * Lays out the story that playback points to, in layers: media, loader, tap zones and stickers.
 * The media tells playback when it can start, taps ask it to step, and holds and busy stickers go
 * to the parent. Pages beside the current one use the same layout with fewer layers.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PHOTO_ASPECT } from '@/social/stories/layers/canvas';
import type { StickerHost } from '@/social/stories/stickers/overlay/StickerHost';
import { StoryStickersOverlay } from '@/social/stories/stickers/overlay/StoryStickersOverlay';
import { isVideoStory, type StoryItem } from '@/social/stories/StoryItem';
import { StoryLoader } from '@/social/stories/StoryLoader';
import { StyleSheet, View } from '@/ui/primitives';

import { FOOTER_HEIGHT, frameOf } from './storyFrame';
import { StoryPicture, VideoComponent } from './StoryMedia';
import { TapZones } from './TapZones';
import type { Playback } from './usePlayback';

/**
 * Time given to the player to close before a sticker's next screen opens.
 */
const EXIT_MS = 350;

interface Props {
  playback: Playback;
  isOwner: boolean;
  avatarUrl?: string;
  loop?: boolean;
  /** A page beside the one on screen: it loads no video and has no stickers. */
  still?: boolean;
  onHold: (isHeld: boolean) => void;
  onStickerBusy: (isBusy: boolean) => void;
  /** Closes the player, for a sticker that leads to another screen. */
  onLeave: () => void;
}

/** The current story: its media, the tap zones and its live stickers. */
export function StoryStage({
  playback,
  isOwner,
  avatarUrl,
  loop,
  still,
  onHold,
  onStickerBusy,
  onLeave,
}: Props) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // Zero until the first layout event, so the frame is first computed for an empty area and again
  // once the size is known.
  const [area, setArea] = useState({ width: 0, height: 0 });
  const { story, index, isLoading, step } = playback;

  // On exit the story is marked busy before the player leaves, and the follow-up runs 350 ms
  // later. No resume is sent on that path.
  const host: StickerHost = {
    onPause: () => onStickerBusy(true),
    onResume: () => onStickerBusy(false),
    onExit(then) {
      onStickerBusy(true);
      onLeave();
      setTimeout(then, EXIT_MS);
    },
  };

  // The index as key mounts fresh media for each story. Otherwise the first-frame flag of one
  // video would carry over to the next, and two pictures without an address in a row would settle
  // only once. Stickers come after the tap zones so that they lie on top of them.
  return (
    <View
      onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
      style={[
        styles.area,
        {
          maxHeight: width / PHOTO_ASPECT,
          marginTop: insets.top,
          marginBottom: insets.bottom + FOOTER_HEIGHT,
        },
      ]}
    >
      {story && (
        <View key={index} style={[styles.frame, frameOf(story, area)]}>
          <Media story={story} playback={playback} loop={loop} still={still} />
        </View>
      )}
      {isLoading && !still && <StoryLoader variant="inline" size={84} avatarUrl={avatarUrl} />}
      <TapZones onStep={step} onHold={onHold} />
      {story && !still && <StoryStickersOverlay story={story} isOwner={isOwner} {...host} />}
    </View>
  );
}

function Media({
  story,
  playback,
  loop,
  still,
}: Pick<Props, 'playback' | 'loop' | 'still'> & { story: StoryItem }) {
  const [file] = story.files;
  // A story without a file also goes this way: a picture without an address settles at once, so
  // playback does not wait for it.
  if (!file || !isVideoStory(story)) {
    return (
      <StoryPicture
        uri={file?.url}
        contentFit={file?.canvas?.aspect ? 'cover' : 'contain'}
        onSettled={playback.start}
      />
    );
  }
  // Comes after the picture branch, so a neighbouring picture story still loads its full picture,
  // and only a video is reduced to its thumbnail.
  if (still) return <StoryPicture uri={file.thumbnailUrl} />;
  // Playback takes milliseconds, so a video of 12.5 seconds starts with 12500. Pictures start
  // without a length.
  return (
    <VideoComponent
      file={file}
      loop={loop}
      paused={playback.isPaused}
      onLoad={({ durationSeconds }) => playback.start(durationSeconds * 1000)}
    />
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  frame: { overflow: 'hidden', borderRadius: 16 },
});
