/*
 * Wraps the feed's `patchPost` and `changeList` as handlers for likes, saves, comments, shares,
 * follows and blocks. Likes and saves change the feed's copy first and then dispatch the matching
 * store action; the others touch the feed alone.
 */
import { likePost, savePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import type { Post } from '@/social/post/Post';
import { withLikeToggled, withSaveToggled } from '@/social/post/postRules';

import type { VideoFeed } from './createVideoFeed';

/**
 * A post without `createByUser` matches no author, so following or blocking leaves it as it was.
 */
const isBy = (post: Post, authorId: string) => post.createByUser?.id === authorId;

/** How the feed's own copies of the posts follow what the member does. */
export const feedChanges = ({ patchPost, changeList }: VideoFeed) => ({
  onLike: (postId: string) => {
    patchPost(postId, withLikeToggled);
    store.dispatch(likePost(postId));
  },
  onSave: (postId: string) => {
    patchPost(postId, withSaveToggled);
    store.dispatch(savePost(postId));
  },
  // Takes the new total, whereas `adjustShareCount` takes a difference.
  setCommentCount: (postId: string, numberOfComments: number) =>
    patchPost(postId, () => ({ numberOfComments })),
  // Stops at zero: 0 shares adjusted by -1 stay 0.
  adjustShareCount: (postId: string, by: number) =>
    patchPost(postId, ({ numberOfShares }) => ({ numberOfShares: Math.max(0, numberOfShares + by) })),
  onFollowed: (authorId: string) =>
    changeList((posts) => posts.map((post) => (isBy(post, authorId) ? { ...post, isFollowed: true } : post))),
  onBlocked: (authorId: string) => changeList((posts) => posts.filter((post) => !isBy(post, authorId))),
});

export type FeedChanges = ReturnType<typeof feedChanges>;
