/** What the stickers ask of the player under them. */
export interface StickerHost {
  onPause?: () => void;
  onResume?: () => void;
  /** Closes the viewer, and runs `then` once it is closed. */
  onExit: (then: () => void) => void;
}
