import { Fennik } from '@/core/api/Fennik';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';
import { hasVideo } from '@/media/video/hasVideo';
import { POSTS_PER_PAGE } from '@/social/post/lists/fetchMovedUp';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';

const TIMEOUT_MS = 20_000;

export type FeedScope = 'for-you' | 'following';

/** Whether the feed shows the post of its own accord. Another screen's list may be older than the member's choice. */
export const isForFeed = (post: Post) => hasVideo(post) && !postChanges.latest(post).alreadyHidden;

export interface VideoPage {
  /** Of any kind, for `isForFeed` to choose from. */
  posts: Post[];
  /** The page held none at all, not even one that cannot be read. */
  isEmpty: boolean;
  hasMore: boolean;
}

/** One page of the social feed. */
export async function fetchVideoPage(scope: FeedScope, page: number): Promise<VideoPage> {
  const query = {
    page,
    limit: POSTS_PER_PAGE,
    scope: scope === 'following' ? ('friends' as const) : undefined,
  };
  const hear = postChanges.ask();
  const { list, pagination } = readRecord(unwrapData(await Fennik.getPost(query, TIMEOUT_MS)));
  const { lastPage, totalPages } = readRecord(pagination);
  const posts = readList(list, readPost);
  hear(posts);
  const count = Array.isArray(list) ? list.length : 0;

  return {
    posts,
    isEmpty: count === 0,
    hasMore: count >= POSTS_PER_PAGE || (count > 0 && page < (readNumber(lastPage ?? totalPages) ?? 0)),
  };
}
