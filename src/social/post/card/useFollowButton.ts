import { useState } from 'react';

import type { Post } from '@/social/post/Post';

/** The press of a card's follow button, or nothing while it is hidden. It hides at the tap and returns if nothing came of it. */
export function useFollowButton(post: Post, isMine: boolean, onFollow: (() => Promise<boolean>) | undefined) {
  const [tappedPostId, setTappedPostId] = useState<string>();
  // Once the post itself says so, a later unfollow must bring the button back.
  if (post.isFollowed && tappedPostId === post.id) setTappedPostId(undefined);
  if (!onFollow || isMine || post.isFollowed || tappedPostId === post.id) return undefined;

  const restore = () => setTappedPostId((tapped) => (tapped === post.id ? undefined : tapped));
  return () => {
    setTappedPostId(post.id);
    onFollow().then((isDone) => isDone || restore(), restore);
  };
}
