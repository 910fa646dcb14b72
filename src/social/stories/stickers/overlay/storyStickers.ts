import { PHOTO_ASPECT } from '@/social/stories/layers/canvas';
import type { StoryFile, StoryItem } from '@/social/stories/StoryItem';

function aspectOf({ canvas, width = 0, height = 0 }: Partial<StoryFile>) {
  if (canvas?.aspect && canvas.aspect > 0) return canvas.aspect;
  return width > 0 && height > 0 ? width / height : PHOTO_ASPECT;
}

/** A story's canvas. With `musicLabel` a sticker already names the music, so the player need not. */
export function storyStickers({ files: [file] }: Pick<StoryItem, 'files'>) {
  const stickers = file?.stickers ?? [];
  return {
    stickers,
    aspect: aspectOf(file ?? {}),
    musicLabel: Boolean(file?.canvas?.musicLabel) && stickers.some(({ kind }) => kind === 'music'),
  };
}
