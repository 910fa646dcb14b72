/*
 * Keeps the profile on screen, its media grid, its follower and following lists, and the signed-in
 * member's own profile. The loads share a pattern: the request turns a loading flag on and clears
 * the error, and a success or a failure turns the flag off. The follower and following lists and
 * follow changes are handled by addFollowCases, which writes to this same state. Edits to a
 * profile apply only if their id is that of the profile on screen.
 */
import { createReducer } from '@reduxjs/toolkit';

import type { Member } from '@/core/user/Member';
import { type Id, sameId } from '@/lib/sameId';

import { addFollowCases } from './addFollowCases';
import * as actions from './fennikUserActions';
import { asksForFirstPage } from './pageNumbers';

export interface FennikUserState {
  mediaLoading: boolean;
  mediaList: actions.MediaPost[];
  /**
   * The page number of the last media answer, or 0 if that answer carried none.
   */
  currentPageMedia: number;
  limit: number;
  /** A further media page exists. */
  nextPage: boolean;
  mediaLastPage: boolean;
  mediaError: boolean;
  /**
   * Goes off on success, on failure and also when the load is dropped.
   */
  userProfileLoading: boolean;
  /** The profile on screen. */
  user: Member | null;
  userProfileError: boolean;
  /** What the profile's load ended with. */
  userProfileFailure: unknown;
  /** Whose lists these are. */
  followerOf: Id | null;
  followingOf: Id | null;
  followerLoading: boolean;
  /** The last load is of the first page. */
  followerReloads: boolean;
  followerList: Member[];
  /** The last page that arrived; 0 before the first. */
  followerPage: number;
  followerError: boolean;
  /** What the last load ended with. */
  followerFailure: unknown;
  followerLastPage: boolean;
  followingLoading: boolean;
  followingReloads: boolean;
  followingList: Member[];
  /** The last page that arrived; 0 before the first. */
  followingPage: number;
  followingError: boolean;
  followingFailure: unknown;
  followingLastPage: boolean;
  /** The signed-in member's own profile. */
  profileMe: Member | null;
}

const initialState: FennikUserState = {
  mediaLoading: false,
  mediaList: [],
  currentPageMedia: 1,
  limit: 12,
  nextPage: false,
  mediaLastPage: false,
  mediaError: false,
  userProfileLoading: false,
  user: null,
  userProfileError: false,
  userProfileFailure: undefined,
  followerOf: null,
  followingOf: null,
  followerLoading: false,
  followerReloads: false,
  followerList: [],
  followerPage: 0,
  followerError: false,
  followerFailure: undefined,
  followerLastPage: false,
  followingLoading: false,
  followingReloads: false,
  followingList: [],
  followingPage: 0,
  followingError: false,
  followingFailure: undefined,
  followingLastPage: false,
  profileMe: null,
};

export const fennikUser = createReducer(initialState, (builder) => {
  // Registered on the same builder, so an action type handled there must not get a second case
  // below; Redux Toolkit rejects duplicates.
  addFollowCases(builder);
  builder
    .addCase(actions.getFennikMedia, (state, { data }) => {
      state.mediaLoading = true;
      state.mediaLastPage = false;
      state.mediaError = false;
      // A first page empties the grid as soon as it is asked for, while a later page leaves the
      // posts in place during its load.
      if (asksForFirstPage(data)) state.mediaList = [];
    })
    .addCase(actions.getFennikMediaSuccess, (state, { data }) => {
      const posts = data?.posts ?? [];
      // An answer without pagination gives 0 for both numbers: its posts are added to the end, and
      // no next page is expected because 0 < 0 is false.
      const { currentPage = 0, lastPage = 0 } = data?.pagination ?? {};
      state.mediaLoading = false;
      // Page 1 replaces the grid and other pages extend it. Page 2 of 3 is added and sets
      // nextPage, since 2 < 3; page 3 of 3 is added and clears it.
      state.mediaList = currentPage === 1 ? posts : [...state.mediaList, ...posts];
      state.currentPageMedia = currentPage;
      state.nextPage = currentPage < lastPage;
    })
    .addCase(actions.getFennikMediaFailed, (state) => {
      state.mediaLoading = false;
      state.mediaError = true;
    })
    .addCase(actions.setLoadingGetMedia, (state, { data }) => {
      state.mediaLoading = data;
    })
    .addCase(actions.clearFennikMedia, (state) => {
      state.mediaLoading = false;
      state.mediaLastPage = false;
      state.mediaError = false;
      state.mediaList = [];
    })
    .addCase(actions.deletePostByID, (state, { payload }) => {
      const index = state.mediaList.findIndex(({ id }) => sameId(id, payload.id));
      // findIndex gives -1 for an unknown post, and splice would then remove the last one.
      if (index >= 0) state.mediaList.splice(index, 1);
    })
    .addCase(actions.getUserProfileById, (state) => {
      // The profile held so far stays in `user` until the new one arrives, so a screen has to look
      // at the loading flag to know that it may be an earlier one.
      state.userProfileLoading = true;
      state.userProfileError = false;
    })
    .addCase(actions.dropUserProfileLoad, (state) => {
      // Ends the loading state and nothing more. A success sent after this would still be stored,
      // so the code that runs the load has to hold its answer back.
      state.userProfileLoading = false;
    })
    .addCase(actions.getUserProfileByIdSuccess, (state, { data }) => {
      state.userProfileLoading = false;
      state.user = data.user;
    })
    .addCase(actions.getUserProfileByIdFailed, (state, { data }) => {
      state.userProfileLoading = false;
      state.userProfileError = true;
      // Kept as it came, and not cleared by the next request, so it has meaning only while
      // userProfileError is true.
      state.userProfileFailure = data;
    })
    .addCase(actions.getProfileMeSuccess, (state, { data }) => {
      state.profileMe = data.user;
    })
    .addCase(actions.updateFennikProfile, ({ user }, { data }) => {
      // `user` is a draft, so assigning into it updates the state. Fields missing from the update
      // keep their values.
      if (user && sameId(user.id, data.id)) Object.assign(user, data);
    })
    .addCase(actions.updateFennikProfilePicture, ({ user }, { data }) => {
      if (!user || !sameId(user.id, data.id)) return;
      user.avatarUrl = data.avatarUrl;
      // The thumbnail gets the same address, as otherwise places that show the small picture would
      // keep the old one.
      user.avatarThumbnailUrl = data.avatarUrl;
    })
    .addCase(actions.clearFennikUser, () => initialState);
});
