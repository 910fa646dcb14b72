/*
 * Lays a story's stickers and caption over the area its media fills. The story is first reduced to
 * a list of stickers and an aspect ratio, and the overlay then measures itself and centres a box
 * with the rectangle worked out from both. Each sticker is drawn in that box with the state and
 * actions that useLiveStickers gives it. The same hook holds the two sheets, which stand outside
 * the box and show once they have a subject.
 */
import { useState } from 'react';

import { containRect } from '@/social/stories/layers/canvas';
import { StoryCaption } from '@/social/stories/layers/StoryCaption';
import type { StoryItem } from '@/social/stories/StoryItem';
import { StyleSheet, View } from '@/ui/primitives';

import { AddYoursSheet } from './AddYoursSheet';
import { PlacedSticker } from './PlacedSticker';
import { ResponsesSheet } from './ResponsesSheet';
import type { StickerHost } from './StickerHost';
import { storyStickers } from './storyStickers';
import { useLiveStickers } from './useLiveStickers';

interface Props extends StickerHost {
  story: StoryItem;
  isOwner: boolean;
}

/** A story's live stickers and its caption. It covers the story's area, and touches beside them reach the player. */
export function StoryStickersOverlay(props: Props) {
  // The key gives each story a fresh instance, so a measured area or a sheet's subject never
  // carries over to the next story.
  return <StickersOfStory key={props.story.id} {...props} />;
}

function StickersOfStory({ story, isOwner, ...host }: Props) {
  const { stickers, aspect } = storyStickers(story);
  const caption = story.content.trim();
  const { liveFor, responses, chainSheet } = useLiveStickers(story.id, stickers, isOwner, host);
  // Zero until the first layout event. The stickers and the caption wait until the rectangle has a
  // width.
  const [area, setArea] = useState({ width: 0, height: 0 });
  // This return stands after the hooks, which must run in the same order on every render.
  if (stickers.length === 0 && !caption) return null;

  const rect = containRect(area.width, area.height, aspect);
  return (
    <View
      testID="story-stickers"
      style={styles.overlay}
      onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
    >
      {rect.width > 0 && (
        <View style={[styles.media, { width: rect.width, height: rect.height }]}>
          {stickers.map((sticker) => (
            <PlacedSticker key={sticker.id} layer={sticker} live={liveFor(sticker)} rect={rect} />
          ))}
          {caption !== '' && <StoryCaption text={caption} height={rect.height} />}
        </View>
      )}
      {responses.subject && (
        <ResponsesSheet {...responses.props} storyId={story.id} sticker={responses.subject} />
      )}
      {chainSheet.subject && (
        <AddYoursSheet {...chainSheet.props} chain={chainSheet.subject} onLeave={chainSheet.leave} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  media: { pointerEvents: 'box-none' },
});
