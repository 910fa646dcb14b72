/*
 * Deletes a post on the server and, once it is gone, tells the store, the change notes and, for a
 * repost, its parent. On failure a toast appears and nothing local changes.
 */
import { Fennik } from '@/core/api/Fennik';
import { answerOr } from '@/core/sending/answerOr';
import { deletePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import { isPostGone } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { postStrings } from '@/social/post/postStrings';
import { toast } from '@/ui/toast';

import { markPostDeleted } from './deletedPosts';

/** Deletes the post and takes it out of every list, or says that it could not. Tells whether it is gone. */
export async function deleteOwnPost({ id: postId, parentId, parent }: Post): Promise<boolean> {
  try {
    await answerOr(Fennik.deletePost(postId), async () => (await isPostGone(postId)) || undefined);
  } catch {
    toast.show(getPack(postStrings).deletePostError, toast.LONG);
    return false;
  }
  store.dispatch(deletePost(postId));
  markPostDeleted(postId);
  // The parent can be reposted again. Its count drops from 3 to 2, say, and stays at 0; without a
  // loaded parent only the flag is noted.
  if (parentId)
    postChanges.note(parentId, {
      alreadyReposted: false,
      ...(parent && { numberOfReposts: Math.max(0, postChanges.latest(parent).numberOfReposts - 1) }),
    });
  return true;
}
