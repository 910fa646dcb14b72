import { extraScreens } from '@/navigation/extraScreens';
import { inUse } from '@/navigation/inUse';
import { navigate } from '@/navigation/navigate';

import { requestSubtitles } from './subtitlesApi';

/**
 * Asks for the subtitles of an own post, and opens the editor without waiting for the answer. After a long upload the
 * member may be filming again, and then finds it in the video's menu.
 */
export function startSubtitles(postId: string, { openEditor = true, justPublished = false } = {}) {
  requestSubtitles(postId).catch(() => {
    // The editor offers to generate them when there are none.
  });
  const isFree = !justPublished || inUse.get().every(({ kind }) => kind === 'upload');
  if (openEditor && isFree) navigate(extraScreens.subtitleEditor, { postId, justPublished });
}
