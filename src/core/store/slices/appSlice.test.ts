/*
 * Runs short sequences of actions through appReducer and compares the state that comes out. The
 * cases cover the post list with its selected post, the notification sections and the user record.
 * Ids come as numbers and as text on purpose, since both forms must find the same item. Where an
 * object must stay untouched the check is toBe, because a reducer built on Immer hands back the
 * same reference when nothing changed.
 */
import type { UnknownAction } from '@reduxjs/toolkit';

import { deleteNotification, editUser, updateUser } from './appActions';
import { appReducer, initialAppState } from './appSlice';
import type { AppState, ListedPost } from './AppState';
import * as posts from './postListActions';

/**
 * The cast lets a test build a post from just the fields it is about, so these objects are not
 * complete posts.
 */
const post = (id: number, fields: object = {}) => ({ id, ...fields }) as unknown as ListedPost;

/**
 * Applies the actions from left to right, starting from the initial state with the given fields
 * laid over it.
 */
const reduce = (state: Partial<AppState>, ...actions: UnknownAction[]) =>
  actions.reduce(appReducer, { ...initialAppState, ...state });

describe('the post list', () => {
  const liked = { isLike: true, alreadyLiked: true, numberOfLikes: 5 };

  // A row holds its name, the fields of post 7 before, the actions, and its fields after. Removing
  // a comment takes its replies along: 5 comments less the comment and 2 replies leave 2, while 3
  // less 1 and 4 would be -2 and stops at 0.
  test.each<[string, object, UnknownAction[], object]>([
    [
      'takes a like back',
      liked,
      [posts.likePost(7)],
      { isLike: false, alreadyLiked: false, numberOfLikes: 4 },
    ],
    ['likes again', liked, [posts.likePost(7), posts.likePost('7')], liked],
    [
      'counts from numeric text',
      { numberOfShares: '2' },
      [posts.actionIncreaseShare(7)],
      { numberOfShares: 3 },
    ],
    ['counts from nothing', {}, [posts.actionIncreaseComment(7)], { numberOfComments: 1 }],
    [
      'drops replies with a comment',
      { numberOfComments: 5 },
      [posts.actionDecreaseComment(7, 2)],
      { numberOfComments: 2 },
    ],
    [
      'never counts below 0',
      { numberOfComments: 3 },
      [posts.actionDecreaseComment(7, 4)],
      { numberOfComments: 0 },
    ],
    [
      'saves and hides',
      {},
      [posts.savePost(7), posts.updateHidePost(7)],
      { alreadySaved: true, alreadyHidden: true },
    ],
  ])('%s', (_name, before, actions, after) => {
    // Post 8 must come back as the very same object, which shows that a change to post 7 leaves
    // its neighbour alone.
    const other = post(8);
    const { postList } = reduce({ postList: [post(7, before), other] }, ...actions);

    expect(postList[0]).toEqual(post(7, after));
    expect(postList[1]).toBe(other);
  });

  test('deletes a post whose id comes as text', () => {
    expect(reduce({ postList: [post(7), post(8)] }, posts.deletePost('7')).postList).toEqual([post(8)]);
  });

  test('keeps the selected post and its listed copy in step', () => {
    const state = reduce(
      { postList: [post(7)], selectedPost: post(7) },
      posts.addPostComment({ id: 1 }),
      posts.likeComment('1'),
    );

    expect(state.selectedPost).toEqual(post(7, { comments: [{ id: 1, isLike: true }] }));
    expect(state.postList).toEqual([state.selectedPost]);
  });

  test.each([
    posts.deletePost(9),
    posts.likePost(9),
    posts.updatePostById(post(9)),
    posts.likeComment(9),
    deleteNotification(9, 9),
  ])('$type changes nothing for an unknown id', (action) => {
    // Ids 7 and 9 differ, so neither the list nor the selected post matches, and the state must
    // keep its identity.
    const state = { ...initialAppState, postList: [post(7)], selectedPost: post(7) };
    expect(appReducer(state, action)).toBe(state);
  });
});

test('a notification section goes with its last item', () => {
  // The section starts with items 1 and 2. Deleting 1 leaves the section with item 2; deleting
  // "2", given as text, empties it and so removes the section.
  const data = [1, 2].map((id) => ({ id, image: '', username: '', status: '' }));
  const state = reduce({ notificationList: [{ id: 'a', title: '', data }] }, deleteNotification('a', 1));

  expect(state.notificationList[0]?.data).toEqual([data[1]]);
  expect(reduce(state, deleteNotification('a', '2')).notificationList).toEqual([]);
});

describe('the user record', () => {
  const admin = { id: '1', username: 'ada', role: 1 };

  test.each([
    ['merges a partial update', updateUser({ avatarUrl: 'a.jpg' }), { ...admin, avatarUrl: 'a.jpg' }],
    [
      'merges the same member',
      editUser({ user: { id: '1', username: 'ada2' } }),
      { ...admin, username: 'ada2' },
    ],
    ['survives an edit without a user', editUser({}), admin],
    [
      'passes nothing on to another member',
      updateUser({ id: '2', username: 'bo' }),
      { id: '2', username: 'bo' },
    ],
  ])('%s', (_name, action, expected) => {
    // The admin record is stored first, so that the row's action meets a held user with role 1.
    // Member 2 must end up without that role.
    expect(reduce({}, updateUser(admin), action).user).toEqual(expected);
  });
});
