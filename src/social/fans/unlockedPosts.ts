import { createAccountStore } from '@/lib/createAccountStore';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { isLocked } from '@/social/post/postRules';

import { Fans, type FansToken } from './Fans';

/** Posts that were paid for while their locked copies are still held in lists. */
export const unlockedPosts = createAccountStore<readonly string[]>(() => []);

/**
 * A subscription may have opened the post by now, or its creator: every screen shows it so. A lock is not noted, for an
 * answer about a free post has none that would undo it.
 */
export async function lookAtLock(postId: string) {
  const post = await fetchPost(postId);
  if (post && !isLocked(post)) postChanges.note(postId, { files: post.files, fanLock: post.fanLock });
  return post;
}

export async function fetchUnlockPrice(postId: string): Promise<{ amountEur: number } | 'open' | undefined> {
  const post = await lookAtLock(postId);
  if (post && !isLocked(post)) return 'open';
  const priceEur = post?.fanLock?.priceEur;
  return priceEur === undefined ? undefined : { amountEur: priceEur };
}

export async function unlockPost(postId: string, token: FansToken, requestId: string): Promise<void> {
  await Fans.unlock(postId, token, requestId);
  unlockedPosts.update((ids) => [...ids, postId]);
}
