/*
 * Turns the server's answers for a member's posts and for the saved posts into pages of readable
 * posts with a hasMore flag. Member posts are read, filtered by the caller's keep and only then
 * given thumbnails, so no frame is made for a dropped post.
 */
import { Fennik } from '@/core/api/Fennik';
import type { Page } from '@/lib/createPager';
import { readList, readNumbers, readRecord, unwrapData } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { readPost } from '@/social/post/readPost';

import { withThumbnails } from './tileMedia';

/**
 * Serves as both the request's limit and the test for more, counted on raw entries. A last page of
 * exactly 20 still promises another, which then comes back empty and ends the list.
 */
const SAVED_PER_PAGE = 20;

interface PostsRequest {
  userId: string;
  page: number;
  only?: 'reposts';
}

export async function fetchMemberPosts(
  request: PostsRequest,
  keep: (post: Post) => boolean = () => true,
): Promise<Page<Post>> {
  const { posts, pagination } = readRecord(unwrapData(await Fennik.getPostMedia(request)));
  const { currentPage, lastPage } = readNumbers(pagination, ['currentPage', 'lastPage']);
  return {
    items: await Promise.all(readList(posts, readPost).filter(keep).map(withThumbnails)),
    hasMore: currentPage < lastPage,
  };
}

/** The server has sent this list under several names, up to two levels deep. */
function findList(body: unknown, depth = 2): unknown[] {
  if (Array.isArray(body)) return body;
  const { list, posts, data } = readRecord(body);
  // With { data: { posts: [...] } } depth goes 2, 1, 0, and the array is still found at 0 because
  // the array check comes first.
  return depth > 0 ? findList(list ?? posts ?? data, depth - 1) : [];
}

function readSavedPost(entry: unknown): Post | undefined {
  const post = readPost(readRecord(entry).post ?? entry);
  return post && { ...post, alreadySaved: true };
}

/** Always the signed-in member's. */
export async function fetchSavedPosts(page: number): Promise<Page<Post>> {
  const entries = findList(unwrapData(await Fennik.getSavedPost({ page, limit: SAVED_PER_PAGE })));
  return {
    items: readList(entries, readSavedPost),
    hasMore: entries.length >= SAVED_PER_PAGE,
  };
}
