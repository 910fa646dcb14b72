/*
 * Drives the running sagas through the real store against a sandbox server, and checks both the
 * requests sent and the lists that result. Each test starts signed in, dispatches an action, waits
 * for the server or the state, and reads the store. The tests about late answers use dispatchSlow
 * to hold a request back while something else happens, then let it arrive and check that it
 * changed nothing.
 */
import { waitFor } from '@testing-library/react-native';

import { resetData } from '@/core/store/resetData';
import { getChatUserList } from '@/core/store/slices/chatUserSlice';
import * as social from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
const { dispatch } = store;
const profile = () => store.getState().fennikUser;
const chatUsernames = () => store.getState().chatUser.chatUserList.map(({ username }) => username);

beforeEach(() => signInAs(sandbox));

/** Dispatches a request that the server keeps waiting. The returned function lets its answer arrive. */
async function dispatchSlow(target: string, action: { type: string }) {
  // The hold must be in place before the dispatch, or the answer could come through at once.
  const release = await sandbox.hold(target);
  dispatch(action);
  // Makes sure the request has left, so that what the test does next meets a load under way.
  await waitFor(async () => expect(await sandbox.requests(target)).toHaveLength(1));
  return async () => {
    await release();
    await waitFor(async () => expect((await sandbox.requests(target))[0]?.status).toBe(200));
    // One more round trip, by which the answer has reached the app.
    await sandbox.members();
  };
}

test('overlapping follower pages merge without repeats', async () => {
  // Member 3 is on both pages, so plain appending would list them twice. Ids go in as numbers and
  // come out as strings.
  for (const [currentPage, ids] of [
    [1, [2, 3]],
    [2, [3, 4]],
  ] as const) {
    const followers = ids.map((id) => ({ id }));
    await sandbox.answer('user/follow/1/followers', {
      data: { followers, pagination: { currentPage, lastPage: 2 } },
    });
    dispatch(social.getFollowersByUserID({ user_id: 1, page_number: currentPage }));
    // Page 1 has to be merged before page 2 is asked for, as page 2 is appended to it.
    await waitFor(() => expect(profile().followerLoading).toBe(false));
  }
  expect(profile()).toMatchObject({
    followerList: [{ id: '2' }, { id: '3' }, { id: '4' }],
    followerLastPage: true,
  });
});

test.each([
  [
    social.getFollowersByUserID({ user_id: 1, page_number: 2 }),
    'user/follow/1/followers',
    { page: '2', limit: '50' },
  ],
  [
    social.getFollowingByUserID({ user_id: 1, page_number: 1, search: '' }),
    'user/follow/1/followings',
    { page: '1', limit: '30' },
  ],
  [
    social.getFollowingByUserID({ user_id: 1, page_number: 1, search: 'a&b' }),
    'user/follow/1/followings',
    { searchKey: 'a&b', page: '1', limit: '30' },
  ],
  [
    social.getFennikMedia({ user_id: 1, page_number: 1, limit: 12 }),
    'post/media-files/1',
    { page: '1', limit: '12' },
  ],
  [getChatUserList({ page_number: 2 }), 'user/chat-users', { search: '', limit: '50' }],
  [social.getProfileMe('phone-1'), 'user/me', { deviceId: 'phone-1' }],
])('$type asks for its list', async (action, target, query) => {
  await sandbox.answer('post/media-files/1', { data: { posts: [] } });
  dispatch(action);
  await waitFor(async () => expect(await sandbox.requests(target)).toMatchObject([{ status: 200 }]));
  // toEqual also fails on an extra parameter: an empty search for followings sends no searchKey,
  // while chat users send an empty search and no page.
  expect((await sandbox.requests(target))[0]?.query).toEqual(query);
});

test.each([201, 500])('status %i is a failure', async (status) => {
  // The body holds a readable follower, so the empty list shows that the status decides and not
  // the content.
  await sandbox.fail('user/follow/1/followers', { status, body: { data: { followers: [{ id: 2 }] } } });
  dispatch(social.getFollowersByUserID({ user_id: 1, page_number: 1 }));
  await waitFor(() =>
    expect(profile()).toMatchObject({ followerError: true, followerLoading: false, followerList: [] }),
  );
});

test('a slow profile does not replace the one asked for later', async () => {
  // Profile 2 is asked for first and answered last; without the cancel in watchProfile it would
  // overwrite profile 3.
  const arrive = await dispatchSlow('user/2', social.getUserProfileById({ user_id: 2 }));
  dispatch(social.getUserProfileById({ user_id: 3 }));
  await waitFor(() => expect(profile().user?.id).toBe('3'));
  await arrive();
  expect(profile().user?.id).toBe('3');
});

test('a profile whose screen has closed is dropped, but no other', async () => {
  dispatch(social.getUserProfileById({ user_id: 3 }));
  await waitFor(() => expect(profile().user?.id).toBe('3'));
  const arrive = await dispatchSlow('user/2', social.getUserProfileById({ user_id: 2 }));
  // Cancels the load of 2 alone; profile 3, already in the store, is not touched.
  dispatch(social.dropUserProfileLoad({ user_id: 2 }));
  await arrive();
  expect(profile().user?.id).toBe('3');

  dispatch(social.getUserProfileById({ user_id: 2 }));
  // The ids differ, 3 against 2, so the load of 2 runs on to its end.
  dispatch(social.dropUserProfileLoad({ user_id: 3 }));
  await waitFor(() => expect(profile().user?.id).toBe('2'));
});

test('a slow search is not mixed into the next', async () => {
  const arrive = await dispatchSlow('user/chat-users', getChatUserList({ search: 'liam', page_number: 1 }));
  // Asking for page 1 again is what cancels the held search for liam.
  dispatch(getChatUserList({ search: 'sofia', page_number: 1 }));
  await waitFor(() => expect(chatUsernames()).toEqual(['sofia']));
  await arrive();
  expect(chatUsernames()).toEqual(['sofia']);
});

test('an answer that lands after a sign-out fills no list', async () => {
  const arrive = await dispatchSlow('user/chat-users', getChatUserList({ page_number: 1 }));
  // The reset has to end the load as well as empty the list, or the held answer would fill it
  // again.
  dispatch(resetData());
  await arrive();
  expect(chatUsernames()).toEqual([]);
});

test('a deactivated profile is refused with an alert', async () => {
  await sandbox.updateMember('liam', { status: 'deactivated' });
  dispatch(social.getUserProfileById({ user_id: 2 }));
  // The server answers the request normally; the refusal comes from showProfile, which puts a
  // failure in place of the profile.
  await waitFor(() => expect(profile()).toMatchObject({ userProfileError: true, user: null }));
  expect(device.alerts.open).toMatchObject([{ title: 'Alert', message: 'This account has been disabled' }]);
});
