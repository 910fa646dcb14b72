/*
 * Puts the labels and emoji in a sheet of their own. The two callbacks are split off and the other
 * props go to the sheet. No `labels` are passed, so the full default list shows.
 */
import { usePack } from '@/i18n/usePack';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import type { OverlayProps } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';

import { LabelsAndEmoji, type LabelsAndEmojiProps } from './LabelsAndEmoji';

/** The labels and the emoji alone, without the interactive stickers. */
export function EmojiSheet({ onLabel, onEmoji, ...sheet }: OverlayProps & LabelsAndEmojiProps) {
  const strings = usePack(stickerStrings);
  return (
    <Sheet {...sheet} title={strings.seStickersEmoji} height="60%">
      <LabelsAndEmoji onLabel={onLabel} onEmoji={onEmoji} />
    </Sheet>
  );
}
