import type { Id } from '@/lib/sameId';
import { useKept } from '@/lib/useChanged';
import type { PagedSource } from '@/lib/usePagedList';

import { blockedMembers } from './blockedMembers';
import { useReloadOnBlock } from './useReloadOnBlock';

/** By post, of all that the app has read in full. */
const authorIds = new Map<string, string>();

export const notePostAuthor = (postId: Id, authorId: Id) =>
  void authorIds.set(String(postId), String(authorId));

/** For posts whose records do not name their author: without those known to be by a member who was blocked. */
export const useKeptPosts = <Post extends { id: string }>(posts: Post[]): Post[] =>
  useKept(blockedMembers, posts, ({ id }) => authorIds.get(id));

/** As `useKeptPosts`. Only the service knows whose the others are, so all pages are read again after a block. */
export function useKeptPostList<Post extends { id: string }>(posts: PagedSource<Post>): PagedSource<Post> {
  useReloadOnBlock(posts.recheck);
  return { ...posts, items: useKeptPosts(posts.items) };
}
