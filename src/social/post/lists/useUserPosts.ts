import { useRef } from 'react';

import type { Page } from '@/lib/createPager';
import { readList } from '@/lib/read';
import { ONCE } from '@/lib/useKeyedSource';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

import { fetchUserPosts } from './fetchUserPosts';
import { usePostList } from './usePostList';

/** How far a grid had come through a member's posts. */
export interface HandedPosts {
  user_id: string;
  posts?: readonly Post[];
  /** The number of the last page loaded, and whether more exist. */
  page?: { page: number; nextPage: boolean; loading?: boolean };
}

/** Starts with the grid's posts and pages on from there. A pull starts again from the member's first post. */
export function useUserPosts({ user_id: userId, posts, page }: HandedPosts) {
  const hasStarted = useRef(false);
  /** Where the shown posts begin. */
  const firstPage = useRef(1);

  return usePostList([ONCE, userId], async (_page, { cursor, isAgain }): Promise<Page<Post>> => {
    const isStart = !hasStarted.current;
    hasStarted.current = true;
    if (isStart && posts && page) {
      firstPage.current = page.page;
      return {
        items: readList(posts, readPost),
        hasMore: page.nextPage,
        cursor: String(page.page + 1),
        isHanded: true,
      };
    }
    if (!cursor && !isAgain) firstPage.current = 1;
    return fetchUserPosts(userId, Number(cursor ?? firstPage.current));
  });
}
