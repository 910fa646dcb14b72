/*
 * Puts the link's real host before the member as a question, with the story paused meanwhile, and
 * opens the address only on a yes.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';

import type { StickerHost } from './StickerHost';
import type { OutsideLink } from './stickerTargets';

/** Asks before leaving the app. The story waits for the answer, however it is given. */
export async function openExternal({ url, host }: OutsideLink, { onPause, onResume }: StickerHost) {
  const strings = getPack(stickerStrings);
  onPause?.();
  const agreed = await confirmAlert({
    title: strings.seOpenLinkTitle,
    message: host,
    confirmText: strings.seOpen,
    cancelText: getStrings().cancel,
  });
  // Not awaited, so the story is told to resume without waiting for the address to open.
  if (agreed) void openWebUrl(url);
  onResume?.();
}
