/*
 * Applies feed changes to postList: whole posts are replaced or removed, while likes, saves,
 * shares and comments are edited in place through editPost. The cases write to an Immer draft, so
 * changing a post inside the list is enough. The cases for single comments look up the selected
 * post in postList by its id and then store the edited post as selectedPost again.
 */
import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';

import { fieldSetter } from '@/core/store/fieldSetter';
import { type Id, sameId } from '@/lib/sameId';

import type { AppState, ListedPost } from './AppState';
import * as actions from './postListActions';
import { toCount } from './toCount';

const set = fieldSetter<AppState>();

/**
 * Edits each post with this id, so a post listed twice changes in both places; an id that is not
 * listed changes nothing.
 */
function editPost(state: AppState, id: Id | undefined, edit: (post: ListedPost) => void) {
  for (const post of state.postList) if (sameId(post.id, id)) edit(post);
}

export function addPostListCases(builder: ActionReducerMapBuilder<AppState>) {
  builder
    .addCase(actions.setPostList, set('postList'))
    .addCase(actions.setSelectedPost, set('selectedPost'))
    .addCase(actions.updatePostById, (state, { payload }) => {
      // The payload replaces the post as a whole, so loaded comments last only if it brings them
      // along.
      state.postList.forEach((post, index) => {
        if (sameId(post.id, payload.id)) state.postList[index] = payload;
      });
    })
    .addCase(actions.deletePost, (state, { payload }) => {
      const kept = state.postList.filter((post) => !sameId(post.id, payload.id));
      // filter makes a new array even when nothing goes, and assigning that would count as a
      // change of the list.
      if (kept.length < state.postList.length) state.postList = kept;
    })
    .addCase(actions.likePost, (state, { payload }) =>
      editPost(state, payload, (post) => {
        // Must come before the flip below: a liked post with 5 likes goes to 4, but read after the
        // flip it would go to 6.
        post.numberOfLikes = toCount(post.numberOfLikes) + (post.alreadyLiked ? -1 : 1);
        post.alreadyLiked = !post.alreadyLiked;
        post.isLike = !post.isLike;
      }),
    )
    .addCase(actions.savePost, (state, { payload }) =>
      editPost(state, payload.id, (post) => {
        post.alreadySaved = !post.alreadySaved;
      }),
    )
    .addCase(actions.updateHidePost, (state, { payload }) =>
      editPost(state, payload, (post) => {
        post.alreadyHidden = !post.alreadyHidden;
      }),
    )
    .addCase(actions.actionIncreaseShare, (state, { payload }) =>
      editPost(state, payload, (post) => {
        post.numberOfShares = toCount(post.numberOfShares) + 1;
      }),
    )
    .addCase(actions.actionIncreaseComment, (state, { payload }) =>
      editPost(state, payload, (post) => {
        post.numberOfComments = toCount(post.numberOfComments) + 1;
      }),
    )
    .addCase(actions.actionDecreaseComment, (state, { payload }) =>
      editPost(state, payload.postId, (post) => {
        // A deleted comment takes its replies with it.
        post.numberOfComments = Math.max(
          0,
          toCount(post.numberOfComments) - 1 - toCount(payload.numberOfReply),
        );
      }),
    )
    .addCase(actions.updateNumberOfComments, (state, { payload }) =>
      editPost(state, payload.id, (post) => {
        // Sets the count outright, where the cases above step it up or down.
        post.numberOfComments = payload.numberOfComments;
      }),
    )
    .addCase(actions.addPostComment, (state, { payload }) =>
      editPost(state, state.selectedPost?.id, (post) => {
        (post.comments ??= []).push(payload);
        // Puts the same record in both places. Without this line the new comment would show in the
        // list alone.
        state.selectedPost = post;
      }),
    )
    .addCase(actions.likeComment, (state, { payload }) =>
      editPost(state, state.selectedPost?.id, (post) => {
        const comment = post.comments?.find(({ id }) => sameId(id, payload));
        // Leaves before selectedPost is set, so an unknown comment changes nothing.
        if (!comment) return;
        comment.isLike = !comment.isLike;
        state.selectedPost = post;
      }),
    );
}
