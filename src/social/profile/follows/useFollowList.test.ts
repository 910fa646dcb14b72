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

  await act(async () => void store.dispatch(getFollowersByUserID({ user_id: 3, page_number: 1 })));
  await waitFor(() => expect(store.getState().fennikUser.followerList.length).toBeGreaterThan(0));
  expect(followers()).toBe(0);
});

test('followers that an outage has kept away are asked for again without a tap', async () => {
  await signInAs(sandbox);
  await sandbox.fail('user/follow/:id/followers', { status: 503 });
  const tell = jest.fn((_error: unknown, _repeat: () => unknown) => noop);
  const wrapper = ({ children }: PropsWithChildren) =>
    onScreen({ children: createElement(FailedLoads, { value: tell }, children) });
  const { result } = await renderHook(() => useFollowList('follower', '4'), { wrapper });
  await waitFor(() => expect(result.current.source.status).toBe('failed'));

  await act(async () => tell.mock.lastCall?.[1]());
  await waitFor(() => expect(result.current.source.items).not.toEqual([]));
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
  expect(result.current.source).toMatchObject({ status: 'ready', refreshing: false, hasMore: false });
  expect(result.current.source.error).toBeDefined();
  expect(followers()).toBe(before);
});

test('whoever is removed from the followings hides nobody who comes after them', async () => {
  await signInAs(sandbox, 'ava');
  const answer = (currentPage: number, ...ids: number[]) =>
    sandbox.answer('GET user/follow/:id/followings', {
      data: {
        followings: ids.map((id) => ({ id, isFollowed: true })),
        pagination: { currentPage, lastPage: 2 },
      },
    });
  store.dispatch(getUserProfileByIdSuccess({ user: { id: '1' } }));
  await answer(1, 4, 5);
  const { result } = await renderHook(() => useFollowList('following', '1'), { wrapper: onScreen });
  await waitFor(() => expect(result.current.source.items).toHaveLength(2));
  await act(() => result.current.setFollow({ id: '4' }, 'DELETE'));

  await answer(2, 7);
  await answer(1, 5, 6);
  await act(async () => result.current.source.loadMore());
  await waitFor(() => expect(result.current.source.hasMore).toBe(false));
  expect(result.current.source.items.map(({ id }) => id)).toEqual(['4', '5', '6', '7']);
});
