/*
 * Checks the reducer for member profiles and their follower and following lists. The table covers
 * how pages are joined and when a list counts as complete, and the later tests cover a follow with
 * its undoing and updates meant for another member. Every state is built by sending actions,
 * starting from the reducer's own initial state.
 */
import type { UnknownAction } from '@reduxjs/toolkit';

import type { Member } from '@/core/user/Member';

import * as actions from './fennikUserActions';
import { fennikUser } from './fennikUserSlice';
import type { PageNumbers } from './pageNumbers';

/**
 * Ids are stored as text here, and `ids` turns them back into numbers so that the expected lists
 * stay short.
 */
const member = (id: number, fields: Partial<Member> = {}): Member => ({ id: String(id), ...fields });
const ids = (members: Member[]) => members.map(({ id }) => Number(id));

/**
 * An undefined state with an action type that no case handles makes the reducer return its initial
 * state.
 */
const reduce = (...list: UnknownAction[]) => list.reduce(fennikUser, fennikUser(undefined, { type: 'init' }));

const followers = (page: number[], pagination?: PageNumbers) =>
  actions.getFollowersByUserIDSuccess({ followers: page.map((id) => member(id)), pagination });

const onScreen = actions.getUserProfileByIdSuccess({
  user: member(1, { numberOfFollowing: 3, isFollowed: true }),
});

// A row holds its name, the action, the expected ids and whether the list is then complete. Each
// starts from members 1 and 2 on page 1 of 3, so page 2 with 2 and 3 gives 1, 2, 3 and leaves a
// page to come.
test.each<[string, UnknownAction, number[], boolean]>([
  [
    'an overlapping page adds only the new',
    followers([2, 3], { currentPage: 2, lastPage: 3 }),
    [1, 2, 3],
    false,
  ],
  ['page 1 replaces the list', followers([4], { currentPage: 1, lastPage: 1 }), [4], true],
  ['without a last page, an empty page ends', followers([], { currentPage: 2 }), [1, 2], true],
  ['without a last page, a full page goes on', followers([3], { currentPage: 2 }), [1, 2, 3], false],
  ['asking for page "1" empties', actions.getFollowersByUserID({ user_id: 1, page_number: '1' }), [], false],
  ['a failure keeps the list', actions.getFollowersByUserIDFailed(new Error('offline')), [1, 2], false],
])('followers: %s', (_name, action, expected, isLast) => {
  const state = reduce(followers([1, 2], { currentPage: 1, lastPage: 3 }), action);
  expect([ids(state.followerList), state.followerLastPage]).toEqual([expected, isLast]);
});

test('following back from one’s own followers, then unfollowing', () => {
  // The count goes from 3 to 4 and back to 3. After the DELETE the member stays in followingList
  // with isFollowed false, even though newFollowing still says true.
  const change = { user_id: '5', isUser: true, newFollowing: member(5, { isFollowed: true }) };
  const followed = reduce(
    onScreen,
    followers([5]),
    actions.updateFollowUnfollow({ ...change, method: 'POST' }),
  );

  expect(followed).toMatchObject({
    user: { numberOfFollowing: 4 },
    followerList: [{ id: '5', isFollowed: true }],
    followingList: [{ id: '5', isFollowed: true }],
  });
  expect(fennikUser(followed, actions.updateFollowUnfollow({ ...change, method: 'DELETE' }))).toMatchObject({
    user: { numberOfFollowing: 3 },
    followingList: [{ id: '5', isFollowed: false }],
  });
});

test('only the profile on screen takes profile updates', () => {
  const state = reduce(onScreen);

  // Member 1 is on screen, so updates for member 2 must return the same state object, not an equal
  // copy.
  expect(fennikUser(state, actions.updateFennikProfile({ id: '2', isFollowed: false }))).toBe(state);
  expect(fennikUser(state, actions.updateFennikProfilePicture({ id: '2', avatarUrl: 'a' }))).toBe(state);
  expect(
    fennikUser(state, actions.updateFennikProfilePicture({ id: '1', avatarUrl: 'a' })).user,
  ).toMatchObject({
    avatarUrl: 'a',
    avatarThumbnailUrl: 'a',
  });
});
