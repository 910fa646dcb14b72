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
import { isBareRepost } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';

import { setReposted } from './setReposted';

const MOST_PAGES = 5;

/** The member's repost is a post of its own. `isSure` when there is no older one either. */
async function findOwnRepost(postId: string): Promise<{ repost?: Post; isSure: boolean }> {
  const userId = getCurrentUser()?.id ?? '';
  for (let page = 1; page <= MOST_PAGES; page++) {
    const { items, hasMore } = await fetchUserPosts(userId, page);
    const repost = items.find(({ parentId }) => sameId(parentId, postId));
    if (repost || !hasMore) return { repost, isSure: true };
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
 * Takes the member's repost back, and out of every list. The words of a quote go with it, so that it asks first. Tells
 * whether it is gone.
 */
export async function removeRepost(postId: string, remove = () => setReposted(postId, false)) {
  const { repost, isSure } = await findOwnRepost(postId);
  const isPlain = repost ? isBareRepost(repost) : isSure;
  if (!isPlain && !(await askToDelete())) return false;
  await remove();
  if (repost) {
    store.dispatch(deletePost(repost.id));
    markPostDeleted(repost.id);
  }
  return true;
}
