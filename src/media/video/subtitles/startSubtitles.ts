import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';

import { requestSubtitles } from './subtitlesApi';

/** Asks for the subtitles of an own post, and opens the editor without waiting for the answer. */
export function startSubtitles(postId: string, { openEditor = true, justPublished = false } = {}) {
  requestSubtitles(postId).catch(() => {
    // The editor offers to generate them when there are none.
  });
  if (openEditor) navigate(extraScreens.subtitleEditor, { postId, justPublished });
}
