/*
 * Loads one page of posts for a scope, cuts the promo label out of promoted texts and works out
 * whether another page follows.
 */
import { Fennik } from '@/core/api/Fennik';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';

export type FeedScope = 'friends' | 'following' | 'all';

const PROMO_PREFIX = /^\s*(?:Sponsorizzato|Sponsored)\s*[·:]\s*/i;

/** The label above a promoted post already says so. */
const stripPromoTextPrefix = (post: Post): Post =>
  post.promoKey ? { ...post, content: post.content.replace(PROMO_PREFIX, '') } : post;

export async function fetchFeedPage(scope: FeedScope, page: number, limit: number) {
  const hear = postChanges.ask();
  // The scope 'all' is asked for by sending no scope.
  const answer = await Fennik.getPost({ page, limit, ...(scope !== 'all' && { scope }) });
  const { list, pagination } = readRecord(unwrapData(answer));
  const { lastPage, totalPages } = readRecord(pagination);
  const posts = readList(list, readPost).map(stripPromoTextPrefix);
  hear(posts);
  const last = readNumber(lastPage ?? totalPages) ?? 0;
  // A full page promises more even without pagination: 15 posts at a limit of 15. A short one
  // needs the page count: 7 posts on page 2 of 3 go on, on page 3 they end. An empty page ends the
  // list.
  return { posts, hasMore: posts.length >= limit || (posts.length > 0 && page < last) };
}
