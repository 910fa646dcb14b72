import { useRef, useState } from 'react';

import { Fennik } from '@/core/api/Fennik';
import { likePost } from '@/core/store/slices/postListActions';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import type { Post } from '@/social/post/Post';
import { withLikeToggled } from '@/social/post/postRules';

/** Presses this close together count as one. */
const BURST_MS = 100;

interface Options {
  useRedux: boolean;
  changeLikeByPostId?: (postId: string, liked: boolean) => void;
}

/** The like of a card whose owner may not hand the change back. Every new `post` replaces its copy. */
export function useOlderLike(post: Post, { useRedux, changeLikeByPostId }: Options) {
  const dispatch = useAppDispatch();
  const [copy, setCopy] = useState({ of: post, shown: post });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  if (copy.of !== post) setCopy({ of: post, shown: post });

  function flipTo(liked: boolean) {
    setCopy(({ of, shown }) => ({ of, shown: withLikeToggled(shown) }));
    if (useRedux) dispatch(likePost(post.id));
    changeLikeByPostId?.(post.id, liked);
  }

  function send() {
    const wasLiked = copy.shown.alreadyLiked;
    flipTo(!wasLiked);
    Fennik.reactToPost(post.id).catch(() => flipTo(wasLiked));
  }

  function toggle() {
    clearTimeout(timer.current);
    timer.current = setTimeout(send, BURST_MS);
  }

  return { liked: copy.shown.alreadyLiked, count: copy.shown.numberOfLikes, toggle };
}
