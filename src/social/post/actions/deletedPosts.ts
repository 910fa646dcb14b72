import type { Id } from '@/lib/sameId';
import { postChanges } from '@/social/post/postChanges';

// A deleted post is gone for every account, so this outlives a sign-out.
const deletedIds = new Set<string>();

/** Takes the post out of every list. */
export function markPostDeleted(postId: Id | null | undefined) {
  if (postId == null) return;
  deletedIds.add(String(postId));
  postChanges.note(postId, { isGone: true });
}

export const isPostDeleted = (postId: Id | null | undefined) =>
  postId != null && deletedIds.has(String(postId));

export const filterDeleted = <Item extends { id?: Id }>(posts: readonly Item[]) =>
  posts.filter(({ id }) => !isPostDeleted(id));
