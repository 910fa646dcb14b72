import { act, renderHook, waitFor } from '@testing-library/react-native';

import { getFollowersByUserID } from '@/core/store/slices/fennikUserActions';
import { store } from '@/core/store/store';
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
