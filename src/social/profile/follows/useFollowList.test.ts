/*
 * Runs `useFollowList` against the real store and a sandboxed server. The tests cover whose list
 * is shown, how failed loads are repeated, and how pages join up when the list changes between two
 * requests. Several of them let the second page fail on purpose, since the hook otherwise loads it
 * by itself before the test can step in.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { createElement, type PropsWithChildren } from 'react';

import { getFollowersByUserID, getUserProfileByIdSuccess } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
import { FailedLoads } from '@/lib/failedLoads';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useFollowList } from './useFollowList';

const sandbox = setUpSandbox();

test('never shows the followers that the store holds of somebody else', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useFollowList('follower', '4'), { wrapper: onScreen });
  const followers = () => result.current.source.items.length;
  await waitFor(() => expect(followers()).toBeGreaterThan(0));

  // The store has room for one follower list, so this load for member 3 pushes out that of member
  // 4.
  await act(async () => void store.dispatch(getFollowersByUserID({ user_id: 3, page_number: 1 })));
  await waitFor(() => expect(store.getState().fennikUser.followerList.length).toBeGreaterThan(0));
  // The store is filled at this point, yet the hook must give nothing, as the list's owner is no
  // longer the member it was called for.
  expect(followers()).toBe(0);
});

test('followers that an outage has kept away are asked for again without a tap', async () => {
  await signInAs(sandbox);
  await sandbox.fail('user/follow/:id/followers', { status: 503 });
  // Takes the place of whoever collects failed loads. Its second argument is the function that
  // repeats the load, and what it returns is the clean-up.
  const tell = jest.fn((_error: unknown, _repeat: () => unknown) => noop);
  const wrapper = ({ children }: PropsWithChildren) =>
    onScreen({ children: createElement(FailedLoads, { value: tell }, children) });
  const { result } = await renderHook(() => useFollowList('follower', '4'), { wrapper });
  await waitFor(() => expect(result.current.source.status).toBe('failed'));

  // Repeats the load the way the collector would, without any call to `reload`.
  await act(async () => tell.mock.lastCall?.[1]());
  await waitFor(() => expect(result.current.source.items).not.toEqual([]));
  // A second call would mean that the successful repeat was reported as a failure too.
  expect(tell).toHaveBeenCalledTimes(1);
});

test('a pull in vain keeps the followers that are shown', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useFollowList('follower', '4'), { wrapper: onScreen });
  const followers = () => result.current.source.items.length;
  await waitFor(() => expect(followers()).toBeGreaterThan(0));
  const before = followers();

  await sandbox.drop('user/follow/:id/followers');
  await act(async () => result.current.source.refresh());
  // The page count is still above zero after the failed pull, so the status stays `ready` and the
  // error is given beside the old rows.
  expect(result.current.source).toMatchObject({ status: 'ready', refreshing: false, hasMore: false });
  expect(result.current.source.error).toBeDefined();
  expect(followers()).toBe(before);
});

/**
 * With `lastPage` at 2, the hook sees more to come after page 1 and asks for page 2 unprompted.
 */
const answerFollowings = (currentPage: number, ...followings: object[]) =>
  sandbox.answer('GET user/follow/:id/followings', {
    data: { followings, pagination: { currentPage, lastPage: 2 } },
  });

test('whoever is removed from the followings hides nobody who comes after them', async () => {
  await signInAs(sandbox, 'ava');
  const answer = (currentPage: number, ...ids: number[]) =>
    answerFollowings(currentPage, ...ids.map((id) => ({ id, isFollowed: true })));
  // Makes member 1 the signed-in user in the store. Only in one's own followings does a removal
  // make the next load a short one.
  store.dispatch(getUserProfileByIdSuccess({ user: { id: '1' } }));
  await answer(1, 4, 5);
  // Stops the automatic load of page 2, so that the removal falls between the two pages.
  await sandbox.fail('GET user/follow/:id/followings', { status: 503 });
  const { result } = await renderHook(() => useFollowList('following', '1'), { wrapper: onScreen });
  await waitFor(() => expect(result.current.source.moreFailed).toBe(true));
  await act(() => result.current.setFollow({ id: '4' }, 'DELETE'));

  // Without member 4, the server's page 1 is 5 and 6, and page 2 starts at 7. Asking for page 2
  // alone would skip 6, so page 1 is read once more after it.
  await answer(2, 7);
  await answer(1, 5, 6);
  await act(async () => result.current.source.loadMore());
  await waitFor(() => expect(result.current.source.hasMore).toBe(false));
  // Member 4 is still in the hook's items, marked as unfollowed; leaving such members out is up to
  // the page that draws them.
  expect(result.current.source.items.map(({ id }) => id)).toEqual(['4', '5', '6', '7']);
});

test('all come by themselves in name order, but below a member who reads further down', async () => {
  await signInAs(sandbox, 'ava');
  // The place is part of the id, so `named('d', 'b')` gives the ids d0 and b1.
  const named = (...names: string[]) =>
    names.map((username, place) => ({ id: `${username}${place}`, username }));
  await answerFollowings(1, ...named('d', 'b'));
  await sandbox.fail('GET user/follow/:id/followings', { status: 503 });
  const { result } = await renderHook(() => useFollowList('following', '1'), { wrapper: onScreen });
  const names = () => result.current.source.items.map(({ username }) => username).join('');
  const scrollTo = (y: number) =>
    act(async () =>
      result.current.onScroll({ nativeEvent: { contentOffset: { x: 0, y } } } as Parameters<
        typeof result.current.onScroll
      >[0]),
    );
  await waitFor(() => expect(result.current.source.moreFailed).toBe(true));
  // 300 is beyond the 40 points that still count as the top, so the list is now being read further
  // down.
  await scrollTo(300);
  await answerFollowings(2, ...named('e', 'c', 'a'));
  await act(async () => result.current.source.loadMore());
  // The rows b and d keep their places, and the newcomers e, c and a follow below them in name
  // order among themselves.
  await waitFor(() => expect(names()).toBe('bdace'));
  // Back at the top the places no longer count, and all five are sorted together.
  await scrollTo(0);
  expect(names()).toBe('abcde');
});
