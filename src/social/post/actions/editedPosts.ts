import { omit, pick } from 'es-toolkit';
import { useEffect, useEffectEvent } from 'react';

import { updatePostById } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { createEmitter } from '@/lib/createEmitter';
import { sameId } from '@/lib/sameId';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

const edits = createEmitter<Post>();

/** What only the feed tells of a post: it stays there, and shows on no other screen. */
export const FEED_MARKS = ['promoKey', 'promoLabel', 'isResurfaced', 'isAd'] as const;

/** Others move these meanwhile, or the member does on another screen. */
const NOT_EDITED = [
  ...FEED_MARKS,
  'numberOfLikes',
  'numberOfComments',
  'numberOfShares',
  'numberOfReposts',
  'alreadyLiked',
  'isLike',
  'alreadySaved',
  'alreadyHidden',
  'alreadyReposted',
  'isFollowed',
] as const;

/** Shows a post as its author has changed it, on every screen. */
export function markPostEdited(post: Post) {
  postChanges.note(post.id, omit(post, NOT_EDITED));
  const inFeed = store.getState().appReducer.postList.find(({ id }) => sameId(id, post.id));
  if (inFeed) store.dispatch(updatePostById({ ...post, ...pick(inFeed, FEED_MARKS) }));
  edits.emit(post);
}

/** For a screen that does more than show the edit. */
export function useOnPostEdited(listener: (post: Post) => void) {
  const hear = useEffectEvent(listener);
  useEffect(() => edits.subscribe((post) => hear(post)), []);
}
