import type { StickerState } from '@/social/stories/stickers/StickerState';

import type { LayerKind, StoryLayer } from './StoryLayer';

/** What brings a sticker to life over a published story. */
export interface StickerLive {
  isOwner: boolean;
  state?: StickerState;
  onVote?: (option: number) => void;
  onShowResponses?: () => void;
  /** A drag of the slider starts or ends. */
  onInteract?: (active: boolean) => void;
  onSlide?: (value: number) => void;
  onOpen?: () => void;
  onAddYours?: () => void;
  onShowAddYours?: () => void;
}

export interface LayerViewProps<Kind extends LayerKind = LayerKind> {
  layer: StoryLayer<Kind>;
  /** Without it the view is a still picture, as in the editor. */
  live?: StickerLive;
}
