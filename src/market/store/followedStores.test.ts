/*
 * Checks the phone's memory of followed stores together with the follow button, against the
 * sandbox server. The first test joins a listed store with a remembered one, and the second makes
 * sure that one follow leaves the store followed.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { fetchStore } from './fetchStore';
import { noteFollowed, useFollowedStores } from './followedStores';
import { storeChanges, useFollowStore } from './useFollowStore';

const sandbox = setUpSandbox();

it('knows the followed stores that no list names, until they are unfollowed', async () => {
  await signInAs(sandbox);
  const [listed, seen] = await Promise.all([fetchStore('1'), fetchStore('2')]);
  await noteFollowed({ ...seen, isFollowed: true });

  const { result } = await renderHook(() => useFollowedStores([{ ...listed, isFollowed: true }]));
  await waitFor(() => expect(result.current.map(({ id }) => id)).toEqual(['1', '2']));
  // A change noted elsewhere has to take store 1 out of the result, although it is still in the
  // `listed` argument.
  await act(async () => storeChanges.note('1', { isFollowed: false }));
  expect(result.current.map(({ id }) => id)).toEqual(['2']);
  // Store 2 was remembered for the first member, so another account must not see it.
  await act(() => signInAs(sandbox, 'liam'));
  expect(result.current.map(({ id }) => id)).not.toContain('2');
});

// The server call only toggles, so a blind repeat, or a first call when the store is followed
// already, would end in an unfollow.
it.each([
  ['the answer was lost', () => sandbox.lose('PUT stores/following/:id')],
  ['another phone follows it already', () => sandbox.actAs('ava', 'PUT', '/market/stores/following/2')],
])('follows a store once, also when %s', async (_case, happen) => {
  await signInAs(sandbox);
  const store = await fetchStore('2');
  const { result } = await renderHook(() => useFollowStore(), { wrapper: withStore });
  await happen();
  await act(async () => result.current.submit({ ...store, isFollowed: false }));
  await settle(sandbox);
  expect(storeChanges.latest(store).isFollowed).toBe(true);
  expect((await fetchStore('2')).isFollowed).toBe(true);
});
