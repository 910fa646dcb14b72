/*
 * Sorts a story into what publishing needs: the built media, the interactive layers as data, and
 * details derived from those layers.
 */
import { round } from 'es-toolkit';

import type { PickedMedia } from '@/core/media/PickedMedia';
import type { StoryWork } from '@/social/stories/editor/StoryWork';
import { isInteractive, mentionedUserIds } from '@/social/stories/layers/layerRules';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';

export interface StoryPublishPayload {
  /** Built, and still on the phone. */
  media: PickedMedia;
  stickers: StoryLayer[];
  /** `musicLabel` says that a sticker already names the music. */
  canvas: { aspect: number; musicLabel?: true };
  caption: string;
  tagUserIds: string[];
}

export function toPublishPayload(
  { layers, caption }: StoryWork,
  media: PickedMedia,
  aspect: number,
): StoryPublishPayload {
  // The music flag and the mentioned users are both read from this filtered list, so other layers
  // cannot affect them.
  const stickers = layers.filter(isInteractive);
  // The flag is true or undefined, never false, as its type demands. An aspect of 0.56249 becomes
  // 0.5625.
  return {
    media,
    stickers,
    canvas: {
      aspect: round(aspect, 4),
      musicLabel: stickers.some(({ kind }) => kind === 'music') || undefined,
    },
    caption: caption.trim(),
    tagUserIds: mentionedUserIds(stickers),
  };
}
