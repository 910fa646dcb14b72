import type { Post } from '@/social/post/Post';

/** @provisional The repost state of a post, shared by all that show it. */
export function useRepost(post: Post) {
  return {
    reposted: post.alreadyReposted,
    count: post.numberOfReposts,
    toggle: async (_comment?: string) => {},
  };
}
