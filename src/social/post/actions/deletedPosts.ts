import type { Id } from '@/lib/sameId';
import { summaryChanges } from '@/maps/places/summaryChanges';
import { postChanges } from '@/social/post/postChanges';

// A deleted post is gone for every account, so this outlives a sign-out.
const deletedIds = new Set<string>();

/** Takes the post out of every list. */
export function leaveOutPost(postId: Id) {
  postChanges.note(postId, { isGone: true });
  summaryChanges.note(postId, { isGone: true });
}

/** As `leaveOutPost`, also out of the answers that still hold it. */
export function markPostDeleted(postId: Id | null | undefined) {
  if (postId == null) return;
  deletedIds.add(String(postId));
  leaveOutPost(postId);
}

export const isPostDeleted = (postId: Id | null | undefined) =>
  postId != null && deletedIds.has(String(postId));

export const filterDeleted = <Item extends { id?: Id }>(posts: readonly Item[]) =>
  posts.filter(({ id }) => !isPostDeleted(id));
