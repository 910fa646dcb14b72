import { range } from 'es-toolkit';

import { isMemberBlocked } from '@/core/user/blockedMembers';
import { memberChanges } from '@/core/user/memberChanges';
import { beyondKnown } from '@/lib/beyondKnown';
import { isPostDeleted } from '@/social/post/actions/deletedPosts';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

export const POSTS_PER_PAGE = 30;

/** The member has hidden or deleted it, or left or blocked its author. */
function isLeftOut(post: Post) {
  const { id, createByUserId: author = '', isFollowed } = post;
  const hasLeft = isFollowed && !memberChanges.latest({ id: author, isFollowed }).isFollowed;
  return hasLeft || isMemberBlocked(author) || isPostDeleted(id) || postChanges.latest(post).alreadyHidden;
}

/**
 * What has moved up into the pages before `page`, since the server leaves out some of their posts by now. `read` is all
 * that they held.
 */
export async function fetchMovedUp(
  fetchPage: (page: number) => Promise<{ posts: Post[] }>,
  page: number,
  read: readonly Post[],
): Promise<Post[]> {
  const pages = Math.ceil(read.filter(isLeftOut).length / POSTS_PER_PAGE);
  const again = await Promise.all(range(Math.max(1, page - pages), page).map(fetchPage));
  const organic = again.flatMap(({ posts }) => posts).filter(({ promoKey }) => !promoKey);
  return beyondKnown(organic, read, ({ id }) => id);
}
