import { useEffect, useEffectEvent } from 'react';

import { updatePostById } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { createEmitter } from '@/lib/createEmitter';
import type { Post } from '@/social/post/Post';

const edits = createEmitter<Post>();

/** Hands a post that its author has changed to the feed, and to the screens that keep their own copies. */
export function markPostEdited(post: Post) {
  store.dispatch(updatePostById(post));
  edits.emit(post);
}

export function useOnPostEdited(listener: (post: Post) => void) {
  const hear = useEffectEvent(listener);
  useEffect(() => edits.subscribe((post) => hear(post)), []);
}
