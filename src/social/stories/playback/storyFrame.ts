import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { containRect, PHOTO_ASPECT } from '@/social/stories/layers/canvas';
import { storyStickers } from '@/social/stories/stickers/overlay/storyStickers';
import type { StoryItem } from '@/social/stories/StoryItem';

/** The room under the media, for a footer or the reply bar. */
export const FOOTER_HEIGHT = 76;

/** The rectangle in which the stickers were placed. A story without a canvas gets the whole area. */
export function frameOf(story: StoryItem, area: { width: number; height: number }) {
  const { width, height } = story.files[0]?.canvas
    ? containRect(area.width, area.height, storyStickers(story).aspect)
    : area;
  return { width, height };
}

/** How far the story stands from the sides of the screen, so that its header lies on it. */
export function useSideMargin(story: StoryItem | undefined): number {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const room = Math.min(width / PHOTO_ASPECT, height - top - bottom - FOOTER_HEIGHT);
  return story ? Math.max(0, (width - frameOf(story, { width, height: room }).width) / 2) : 0;
}
