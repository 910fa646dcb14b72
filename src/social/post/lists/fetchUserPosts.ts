/*
 * Requests one page of a member's posts and turns the answer into the items, end mark and cursor
 * that a pager needs.
 */
import { Fennik } from '@/core/api/Fennik';
import type { Page } from '@/lib/createPager';
import { readList, readNumbers, readRecord, unwrapData } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

/** A member's posts and reposts, the newest first. */
export async function fetchUserPosts(userId: string, page: number, timeoutMs?: number): Promise<Page<Post>> {
  const answer = await Fennik.getPostMedia({ userId, page }, timeoutMs);
  const { posts, pagination } = readRecord(unwrapData(answer));
  const { currentPage, lastPage } = readNumbers(pagination, ['currentPage', 'lastPage']);
  // The cursor is the next page's number as text, and it is set even at the end: page 3 of 3 gives
  // `4` with `hasMore` false.
  return { items: readList(posts, readPost), hasMore: currentPage < lastPage, cursor: String(page + 1) };
}
