import type { Post } from '@/social/post/Post';

/** @provisional The tagged stores. It brings its own gutter. */
export function StoreTags(_props: { stores: Post['taggedStores'] }) {
  return null;
}
