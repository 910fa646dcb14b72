import { createEmitter } from '@/lib/createEmitter';
import type { Id } from '@/lib/sameId';

// A deleted post is gone for every account, so this outlives a sign-out.
const deletedIds = new Set<string>();
const deletions = createEmitter();

export const subscribePostDeleted = deletions.subscribe;

/** Tells the screens that keep their own copies of posts to drop this one. */
export function markPostDeleted(postId: Id | null | undefined) {
  if (postId == null) return;
  deletedIds.add(String(postId));
  deletions.emit();
}

export const isPostDeleted = (postId: Id | null | undefined) =>
  postId != null && deletedIds.has(String(postId));

export const filterDeleted = <Item extends { id?: Id }>(posts: readonly Item[]) =>
  posts.filter(({ id }) => !isPostDeleted(id));
