/*
 * Settles which post a repost acts on, whether its button shows, and which message a failure gets.
 */
import { readFailure } from '@/core/http/readFailure';
import type { Post } from '@/social/post/Post';
import { isBareRepost } from '@/social/post/postRules';

const REPOST_ERROR_KEYS = [
  ['REPOST_OWN_POST', 'repostErrOwn'],
  ['REPOST_NOT_PUBLIC', 'repostErrNotPublic'],
  ['REPOST_PRIVATE_ACCOUNT', 'repostErrPrivate'],
  ['REPOST_BLOCKED', 'repostErrUnavailable'],
  ['REPOST_FANS', 'repostErrFans'],
  ['POST_SHARE_OFF', 'repostErrShareOff'],
  ['REPOST_UNAVAILABLE', 'repostErrUnavailable'],
] as const;

/** Reposting a plain repost reposts what it carries. A quote is a post of its own. */
export function repostTargetOf(post: Post): string {
  // With plain repost 900 of post 102 this gives 102; quote 901 of the same post has no carried id
  // and stays 901.
  const carriedId = isBareRepost(post) ? (post.parent?.id ?? post.parentId) : undefined;
  return post.repostTargetId ?? carriedId ?? post.id;
}

/**
 * A post that is already reposted keeps its button even when `canRepost` is false, or the member
 * could not take the repost back.
 */
export const showRepostButton = ({ __ad: isAdItem, canRepost, alreadyReposted }: Post) =>
  !isAdItem && (canRepost || alreadyReposted);

export function repostErrorKey(error: unknown) {
  const { code, serverMessage, message } = readFailure(error);
  const text = code ?? serverMessage ?? message;
  // Finds a code inside a longer text too. The first match in the table wins, and an unknown text
  // gets the general message.
  return REPOST_ERROR_KEYS.find(([known]) => text.includes(known))?.[1] ?? 'shareRepostError';
}
