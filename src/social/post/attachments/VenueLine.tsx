import type { Post } from '@/social/post/Post';

/** @provisional The tagged place, under the author. */
export function VenueLine(_props: { venue: Post['venue'] }) {
  return null;
}
