import type { Post } from '@/social/post/Post';

/** @provisional In the action bar, an `ActionButton`; in the video feed's rail, a `RailButton`. */
export function RepostButton(_props: { post: Post; variant?: 'bar' | 'rail' }) {
  return null;
}
