import { createAccountStore } from '@/lib/createAccountStore';

import { Fans, type FansToken } from './Fans';

/** Posts that were paid for while their locked copies are still held in lists. */
export const unlockedPosts = createAccountStore<readonly string[]>(() => []);

export async function unlockPost(postId: string, token: FansToken, requestId: string): Promise<void> {
  await Fans.unlock(postId, token, requestId);
  unlockedPosts.update((ids) => [...ids, postId]);
}
