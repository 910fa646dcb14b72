import { Fennik } from '@/core/api/Fennik';
import type { Page } from '@/lib/createPager';
import { readList, readNumbers, readRecord, unwrapData } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

/** A member's posts and reposts, the newest first. */
export async function fetchUserPosts(userId: string, page: number): Promise<Page<Post>> {
  const { posts, pagination } = readRecord(unwrapData(await Fennik.getPostMedia({ userId, page })));
  const { currentPage, lastPage } = readNumbers(pagination, ['currentPage', 'lastPage']);
  return { items: readList(posts, readPost), hasMore: currentPage < lastPage, cursor: String(page + 1) };
}
