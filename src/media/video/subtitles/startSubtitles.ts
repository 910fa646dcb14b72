import { getPack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { inUse } from '@/navigation/inUse';
import { navigate } from '@/navigation/navigate';
import { openWindows } from '@/navigation/openWindows';
import { screens } from '@/navigation/screens';
import { isOnTop } from '@/navigation/watchScreen';
import { toast } from '@/ui/toast';

import { requestSubtitles } from './subtitlesApi';
import { subtitleStrings } from './subtitleStrings';

/** The member is still on the feed, where publishing has left them, and has begun nothing else. */
const isWaiting = () =>
  isOnTop(screens.fennik) &&
  openWindows.get().length === 0 &&
  inUse.get().every(({ kind }) => kind === 'upload');

/**
 * Asks for the subtitles of an own post, and opens the editor without waiting for the answer. After an upload the member
 * may be busy elsewhere, and is then told where to find it.
 */
export function startSubtitles(postId: string, { openEditor = true, justPublished = false } = {}) {
  requestSubtitles(postId).catch(() => {
    // The editor offers to generate them when there are none.
  });
  if (!openEditor) return;
  if (justPublished && !isWaiting()) toast.show(getPack(subtitleStrings).subInMenu, toast.LONG);
  else navigate(extraScreens.subtitleEditor, { postId, justPublished });
}
