import { createAccountStore } from '@/lib/createAccountStore';
import { fetchPost } from '@/social/post/fetchPost';

import { Fans, type FansToken } from './Fans';

/** Posts that were paid for while their locked copies are still held in lists. */
export const unlockedPosts = createAccountStore<readonly string[]>(() => []);

const noteUnlocked = (postId: string) => unlockedPosts.update((ids) => [...ids, postId]);

export async function fetchUnlockPrice(postId: string): Promise<{ amountEur: number } | 'paid' | undefined> {
  const lock = (await fetchPost(postId))?.fanLock;
  if (lock?.locked === false) {
    noteUnlocked(postId);
    return 'paid';
  }
  return lock?.priceEur === undefined ? undefined : { amountEur: lock.priceEur };
}

export async function unlockPost(postId: string, token: FansToken, requestId: string): Promise<void> {
  await Fans.unlock(postId, token, requestId);
  noteUnlocked(postId);
}
