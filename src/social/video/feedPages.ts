import { feedAdSlot } from '@/ads/embed/feedAdSlot';
import type { useAds } from '@/ads/embed/useAds';
import type { Post } from '@/social/post/Post';

type Ad = ReturnType<typeof useAds>[number];

const AD = 'ad ';

/** A video, or an ad between two of them. */
type FeedPage = { id: string; post: Post; ad?: undefined } | { id: string; post?: undefined; ad: Ad };

export const withAdPages = (posts: readonly Post[], ads: readonly Ad[]): FeedPage[] =>
  posts.flatMap((post, index): FeedPage[] => {
    const slot = feedAdSlot(index, posts.length);
    const ad = slot === null ? undefined : ads[slot];
    const page = { id: post.id, post };
    return ad ? [page, { id: AD + ad.token, ad }] : [page];
  });

/**
 * Where the page in view is after the pages have changed. When it has gone, the next video takes its place. An ad
 * is none, since it moves behind that one.
 */
export function placeOf(before: readonly string[], index: number, after: readonly string[]): number {
  if (before.length === 0) return 0;
  const left = before
    .slice(index)
    .find((id, distance) => after.includes(id) && (distance === 0 || !id.startsWith(AD)));
  return left === undefined ? Math.max(0, after.length - 1) : after.indexOf(left);
}
