/*
 * Keeps the follower and following lists of a profile in step with their loads and with follow
 * changes. Both lists share the same handlers: the side picks the state fields by name, so one
 * line writes followerPage or followingPage. A request goes through startLoad, and its outcome
 * through mergePage or failLoad.
 */
import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { uniqBy } from 'es-toolkit';

import type { Member } from '@/core/user/Member';
import { sameId } from '@/lib/sameId';

import * as actions from './fennikUserActions';
import type { FennikUserState } from './fennikUserSlice';
import { asksForFirstPage, type PageNumbers } from './pageNumbers';
import { toCount } from './toCount';

type Side = 'follower' | 'following';

function startLoad(state: FennikUserState, side: Side, request: actions.MemberPageRequest) {
  const isReload = asksForFirstPage(request);
  state[`${side}Loading`] = true;
  state[`${side}Error`] = false;
  state[`${side}Reloads`] = isReload;
  // Whoever pulls in vain keeps what is shown.
  if (isReload && sameId(state[`${side}Of`], request.user_id)) return;
  // Reached by a later page, or by a first page for another member; for the latter the old list is
  // emptied at once.
  state[`${side}LastPage`] = false;
  if (!isReload) return;
  state[`${side}Of`] = request.user_id;
  state[`${side}List`] = [];
  state[`${side}Page`] = 0;
}

function mergePage(state: FennikUserState, side: Side, page: Member[] = [], numbers: PageNumbers = {}) {
  const { currentPage = 1, lastPage = 0 } = numbers;
  // A later page is appended and repeats are dropped: 2, 3 followed by 3, 4 gives 2, 3, 4. Page 1,
  // or an answer without a page number, replaces the list.
  state[`${side}List`] = uniqBy(currentPage > 1 ? [...state[`${side}List`], ...page] : page, ({ id }) => id);
  state[`${side}Page`] = currentPage;
  state[`${side}Loading`] = false;
  // Without a known last page, an empty page counts as the end.
  state[`${side}LastPage`] = lastPage > 0 ? currentPage >= lastPage : page.length === 0;
}

function failLoad(state: FennikUserState, side: Side, error: unknown) {
  state[`${side}Loading`] = false;
  state[`${side}Error`] = true;
  state[`${side}Failure`] = error;
}

function applyFollow(
  state: FennikUserState,
  { user_id, method, isUser, newFollowing }: actions.FollowChange,
) {
  if (!state.user) return;
  const follows = method === 'POST';
  const isTarget = (member: Member) => sameId(member.id, user_id);
  // A member may stand in both lists, so both are searched. An unfollow clears the mark but leaves
  // the member listed.
  for (const member of [...state.followerList, ...state.followingList].filter(isTarget))
    member.isFollowed = follows;

  if (!isUser) return;
  state.user.numberOfFollowing = toCount(state.user.numberOfFollowing) + (follows ? 1 : -1);
  // Goes to the front, unless a loaded page has already brought that member in.
  if (follows && newFollowing && !state.followingList.some(isTarget))
    state.followingList.unshift(newFollowing);
}

export function addFollowCases(builder: ActionReducerMapBuilder<FennikUserState>) {
  builder
    .addCase(actions.getFollowersByUserID, (state, { data }) => startLoad(state, 'follower', data))
    .addCase(actions.getFollowersByUserIDSuccess, (state, { data }) =>
      mergePage(state, 'follower', data.followers, data.pagination),
    )
    .addCase(actions.getFollowersByUserIDFailed, (state, { data }) => failLoad(state, 'follower', data))
    .addCase(actions.getFollowingByUserID, (state, { data }) => startLoad(state, 'following', data))
    .addCase(actions.getFollowingByUserIDSuccess, (state, { data }) =>
      mergePage(state, 'following', data.followings, data.pagination),
    )
    .addCase(actions.getFollowingByUserIDFailed, (state, { data }) => failLoad(state, 'following', data))
    .addCase(actions.updateFollowUnfollow, (state, { data }) => applyFollow(state, data));
}
