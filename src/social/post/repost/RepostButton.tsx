import type { Post } from '@/social/post/Post';

/** @provisional In the action bar, an `ActionButton`. */
export function RepostButton(_props: { post: Post }) {
  return null;
}
