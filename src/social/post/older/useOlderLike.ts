import { useRef } from 'react';

import type { Post } from '@/social/post/Post';
import { toggleLike } from '@/social/post/reactions/setReaction';

/** Presses this close together count as one. */
const BURST_MS = 100;

/** The like of the older card and of the viewer. `onChange` is told of each change, also of one taken back. */
export function useOlderLike(post: Post, onChange?: (postId: string, liked: boolean) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { id, alreadyLiked } = post;

  function send() {
    onChange?.(id, !alreadyLiked);
    toggleLike(post).catch(() => onChange?.(id, alreadyLiked));
  }

  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(send, BURST_MS);
  };
}
