/*
 * Defines the actions for the post list and the selected post; the reducer cases that answer them
 * are kept apart from here. Payload shapes differ, so a case has to read the one its action has.
 */
import { createAction } from '@reduxjs/toolkit';

import type { Id } from '@/lib/sameId';

import type { ListedComment, ListedPost } from './AppState';

/**
 * Wraps the id, so callers pass a bare id while the case receives { id }. likePost and
 * updateHidePost have the id itself as payload.
 */
const withId = (id: Id) => ({ payload: { id } });

export const setPostList = createAction<ListedPost[]>('POST_LIST');
export const setSelectedPost = createAction<ListedPost | null>('SELECTED_POST');
export const updatePostById = createAction<ListedPost>('UPDATE_POST_BY_ID');
export const deletePost = createAction('DELETE_POST', withId);

// These three toggle.
export const likePost = createAction<Id>('LIKE_POST');
export const savePost = createAction('SAVE_POST', withId);
export const updateHidePost = createAction<Id>('HIDE_POST');

export const actionIncreaseShare = createAction<Id>('INCREASE_SHARE');
export const actionIncreaseComment = createAction<Id>('INCREASE_COMMENT');
/**
 * The count of replies leaves out the comment itself: with 2 replies, the post's number goes down
 * by 3.
 */
export const actionDecreaseComment = createAction(
  'DECREASE_COMMENT',
  (postId: Id, numberOfReply?: number) => ({
    payload: { postId, numberOfReply },
  }),
);
export const updateNumberOfComments = createAction<{ id: Id; numberOfComments: number }>(
  'UPDATE_NUMBER_OF_COMMENT',
);

// These two act on the selected post.
export const addPostComment = createAction<ListedComment>('ADD_COMMENT');
export const likeComment = createAction<Id>('LIKE_COMMENT');
