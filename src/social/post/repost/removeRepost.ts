import { getCurrentUser } from '@/core/store/getCurrentUser';
import { deletePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { confirmAlert } from '@/platform/confirmAlert';
import { markPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchUserPosts } from '@/social/post/lists/fetchUserPosts';
import type { Post } from '@/social/post/Post';
import { isBareRepost, isOwnPost } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';

import { isKnownPlain, setReposted } from './setReposted';

/** A repost is mostly taken back soon, so that it is among the first. */
const LOOK_MS = 2000;

/** The member's repost is a post of its own. `isSure` when there is no older one either. */
async function findOwnRepost(postId: string): Promise<{ repost?: Post; isSure: boolean }> {
  const userId = getCurrentUser()?.id ?? '';
  const endsAt = Date.now() + LOOK_MS;
  try {
    for (let page = 1, leftMs = LOOK_MS; leftMs > 0; page++, leftMs = endsAt - Date.now()) {
      const { items, hasMore } = await fetchUserPosts(userId, page, leftMs);
      const repost = items.find((post) => isOwnPost(post, userId) && sameId(post.parentId, postId));
      if (repost || !hasMore) return { repost, isSure: true };
    }
  } catch {
    // The member can still say whether it may go.
  }
  return { isSure: false };
}

function askToDelete() {
  const strings = getPack(postStrings);
  const common = getStrings();
  return confirmAlert({
    title: strings.DoyouwanttodeleteyourPost,
    message: common.cantBeUndone,
    confirmText: strings.DeletePost,
    cancelText: common.cancel,
    destructive: true,
  });
}

/**
 * Takes the member's repost back, and out of every list. The words of a quote go with it, so that it asks first, also
 * where it cannot soon tell. Tells whether it is gone.
 */
export async function removeRepost(postId: string) {
  const { repost, isSure } = await findOwnRepost(postId);
  const isPlain = repost ? isBareRepost(repost) : isSure || isKnownPlain(postId);
  if (!isPlain && !(await askToDelete())) return false;
  await setReposted(postId, false);
  // On a slow line only the feed tells which it was.
  const userId = getCurrentUser()?.id;
  const shown = store.getState().appReducer.postList;
  const gone = repost ?? shown.find((post) => isOwnPost(post, userId) && sameId(post.parentId, postId));
  if (gone) {
    store.dispatch(deletePost(gone.id));
    markPostDeleted(gone.id);
  }
  return true;
}
