import { Fennik } from '@/core/api/Fennik';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';
import { hasVideo } from '@/media/video/hasVideo';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';

const PAGE_SIZE = 30;
const TIMEOUT_MS = 20_000;

export type FeedScope = 'for-you' | 'following';

/** Whether the feed shows the post of its own accord. Another screen's list may be older than the member's choice. */
export const isForFeed = (post: Post) => hasVideo(post) && !postChanges.latest(post).alreadyHidden;

export interface VideoPage {
  videos: Post[];
  /** The page held no post of any kind. */
  isEmpty: boolean;
  hasMore: boolean;
}

/** The videos among one page of the social feed. */
export async function fetchVideoPage(scope: FeedScope, page: number): Promise<VideoPage> {
  const query = { page, limit: PAGE_SIZE, scope: scope === 'following' ? ('friends' as const) : undefined };
  const hear = postChanges.ask();
  const { list, pagination } = readRecord(unwrapData(await Fennik.getPost(query, TIMEOUT_MS)));
  const { lastPage, totalPages } = readRecord(pagination);
  const posts = readList(list, readPost);
  hear(posts);
  const count = Array.isArray(list) ? list.length : 0;

  return {
    videos: posts.filter(isForFeed),
    isEmpty: count === 0,
    hasMore: count >= PAGE_SIZE || (count > 0 && page < (readNumber(lastPage ?? totalPages) ?? 0)),
  };
}
