/*
 * Keeps the list of people to start a chat with, loaded page by page. A request turns loading on
 * and clears the earlier outcome, and then a success adds its users or a failure sets the error
 * flag.
 */
import { createReducer } from '@reduxjs/toolkit';

import { socialAction } from '@/core/store/socialAction';
import type { Member } from '@/core/user/Member';

import { asksForFirstPage, type PageRequest } from './pageNumbers';

interface ChatUserState {
  chatUserLoading: boolean;
  /** The people whom the member can start a chat with. */
  chatUserList: Member[];
  chatUserError: boolean;
  chatUserLastPage: boolean;
}

const initialState: ChatUserState = {
  chatUserLoading: false,
  chatUserList: [],
  chatUserError: false,
  chatUserLastPage: false,
};

export const getChatUserList = socialAction<PageRequest & { search?: string }>('GET_CHAT_USER_LIST');
export const getChatUserListSuccess = socialAction<{ data?: { users?: Member[] } }>(
  'GET_CHAT_USER_LIST_SUCCESS',
);
export const getChatUserListFailed = socialAction('GET_CHAT_USER_LIST_FAILED');

export const chatUser = createReducer(initialState, (builder) => {
  builder
    .addCase(getChatUserList, (state, { data }) => {
      state.chatUserLoading = true;
      state.chatUserError = false;
      state.chatUserLastPage = false;
      // A first page means a new list or search, so the old rows go at once; later pages keep
      // them.
      if (asksForFirstPage(data)) state.chatUserList = [];
    })
    .addCase(getChatUserListSuccess, (state, { data }) => {
      const users = data.data?.users ?? [];
      state.chatUserLoading = false;
      state.chatUserList.push(...users);
      // The end shows by an empty page, not by a page number. An answer without users counts as
      // empty too.
      state.chatUserLastPage = users.length === 0;
    })
    .addCase(getChatUserListFailed, (state) => {
      // The rows stay, so the pages loaded so far remain usable after a failure.
      state.chatUserLoading = false;
      state.chatUserError = true;
    });
});
