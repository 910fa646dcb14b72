import { createAction } from '@reduxjs/toolkit';

import { socialAction } from '@/core/store/socialAction';
import type { Member } from '@/core/user/Member';
import type { UnknownRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';

import type { PageNumbers, PageRequest } from './pageNumbers';

export interface MemberPageRequest extends PageRequest {
  user_id: Id;
}

export interface FollowingRequest extends MemberPageRequest {
  search?: string;
  /** Some of those on the earlier pages are followed no more. */
  isShort?: boolean;
}

export interface MediaRequest extends MemberPageRequest {
  limit: number;
  /** Never called: its presence asks for `setLoadingGetMedia(false)` after a success. */
  callback?: () => void;
}

/** A post of the media grid, as the server sent it. */
export type MediaPost = UnknownRecord & { id: string };

export interface FollowChange {
  user_id: Id;
  /** "POST" follows and "DELETE" unfollows. */
  method: 'POST' | 'DELETE';
  /** The profile on screen is the signed-in member's own. */
  isUser?: boolean;
  newFollowing?: Member;
}

export const getUserProfileById = socialAction<{ user_id: Id }>('GET_USER_PROFILE_BY_ID');
/** The screen that asked for the profile has closed, so its answer must not replace another's. */
export const dropUserProfileLoad = socialAction<{ user_id: Id }>('DROP_USER_PROFILE_LOAD');
export const getUserProfileByIdSuccess = socialAction<{ user: Member }>('GET_USER_PROFILE_BY_ID_SUCCESS');
/** Takes what the load ended with. */
export const getUserProfileByIdFailed = socialAction<unknown>('GET_USER_PROFILE_BY_ID_FAILED');

/** Takes the device id. */
export const getProfileMe = socialAction<string>('GET_PROFILE_ME');
export const getProfileMeSuccess = socialAction<{ user: Member }>('GET_PROFILE_ME_SUCCESS');

export const getFennikMedia = socialAction<MediaRequest>('GET_FENNIK_MEDIA');
export const getFennikMediaSuccess = socialAction<
  { posts?: MediaPost[]; pagination?: PageNumbers } | undefined
>('GET_FENNIK_MEDIA_SUCCESS');
export const getFennikMediaFailed = socialAction('GET_FENNIK_MEDIA_FAILED');
export const setLoadingGetMedia = socialAction<boolean>('SET_LOADING_GET_MEDIA');
export const clearFennikMedia = socialAction('CLEAR_FENNIK_MEDIA');
export const deletePostByID = createAction<{ id: Id }>('DELETE_POST_BY_ID');

export const getFollowersByUserID = socialAction<MemberPageRequest>('GET_FOLLOWER_BY_ID');
export const getFollowersByUserIDSuccess = socialAction<{ followers?: Member[]; pagination?: PageNumbers }>(
  'GET_FOLLOWER_BY_ID_SUCCESS',
);
/** Takes what the load ended with. */
export const getFollowersByUserIDFailed = socialAction<unknown>('GET_FOLLOWER_BY_ID_FAILED');

export const getFollowingByUserID = socialAction<FollowingRequest>('GET_FOLLOWING_BY_ID');
export const getFollowingByUserIDSuccess = socialAction<{ followings?: Member[]; pagination?: PageNumbers }>(
  'GET_FOLLOWING_BY_ID_SUCCESS',
);
export const getFollowingByUserIDFailed = socialAction<unknown>('GET_FOLLOWING_BY_ID_FAILED');

export const updateFollowUnfollow = socialAction<FollowChange>('UPDATE_FOLLOW_UNFOLLOW');
export const updateFennikProfile = socialAction<Partial<Member> & Pick<Member, 'id'>>(
  'UPDATE_FENNIK_PROFILE',
);
export const updateFennikProfilePicture = socialAction<{ id: Id; avatarUrl: string }>(
  'UPDATE_FENNIK_PROFILE_PICTURE',
);
export const clearFennikUser = createAction('CLEAN_FENNIK_USER');
