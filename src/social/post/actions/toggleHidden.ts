import type { Post } from '@/social/post/Post';

import { switchPost } from './switchPost';

/** Hides a post or brings it back, at once on every screen. Tells whether the server followed; if not, it goes back. */
export const toggleHidden = (post: Post): Promise<boolean> =>
  switchPost(post, 'alreadyHidden', !post.alreadyHidden).then(
    () => true,
    () => false,
  );
