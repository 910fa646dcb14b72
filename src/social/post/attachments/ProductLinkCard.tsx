import type { Post } from '@/social/post/Post';

/** @provisional The linked product. It brings its own gutter. */
export function ProductLinkCard(_props: { post: Post }) {
  return null;
}
