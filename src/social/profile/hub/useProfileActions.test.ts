/*
 * Runs the follow action and the open profile against a sandbox server, with chloe as the one who
 * asks and elena, member 6, as the one asked. The follow cases read the record first and change
 * the server afterwards, so the hook works from a record that may be out of date. Results are
 * looked up where each matters: on the server, among the latest member changes, or in the user
 * that the profile hook returns.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { fetchProfile } from '@/core/store/sagas/socialListsApi';
import { memberChanges } from '@/core/user/memberChanges';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useMemberProfile } from './useMemberProfile';
import { useProfileActions } from './useProfileActions';

const sandbox = setUpSandbox();
const ELENA = '6';

test('a request that was accepted meanwhile is not withdrawn, which would end the follow', async () => {
  const { user: me } = await signInAs(sandbox, 'chloe');
  const asked = await fetchProfile({ user_id: ELENA });
  expect(asked.user).toMatchObject({ isRequested: true, isFollowed: false });
  // Comes after the record was read, so the hook is still given isRequested true while the server
  // already holds a follow.
  await sandbox.actAs('elena', 'PUT', `/api/user/follow-request/accept/${me.id}/0`);

  const { result } = await renderHook(() => useProfileActions(asked.user), { wrapper: withStore });
  await act(async () => result.current.follow.submit());
  await act(async () => device.alerts.press('Cancel request'));
  // Busy ends once the hook has fetched the profile and returned early. Asking the server sooner
  // could pass before a wrong DELETE had gone out.
  await waitFor(() => expect(result.current.follow.busy).toBe(false));
  expect((await fetchProfile({ user_id: ELENA })).user.isFollowed).toBe(true);
});

test('a request reads as withdrawn although the answer was lost', async () => {
  await signInAs(sandbox, 'chloe');
  const asked = await fetchProfile({ user_id: ELENA });
  await sandbox.lose('DELETE user/follow/:id');
  const { result } = await renderHook(() => useProfileActions(asked.user), { wrapper: withStore });
  await act(async () => result.current.follow.submit());
  await act(async () => device.alerts.press('Cancel request'));
  await waitFor(() => expect(memberChanges.latest(asked.user)).toMatchObject({ isRequested: false }));
});

test('an open profile shows that its request was accepted', async () => {
  const { user: me } = await signInAs(sandbox, 'chloe');
  const { result } = await renderHook(() => useMemberProfile(ELENA), { wrapper: onScreen });
  // The request has to be seen first, or a profile that loaded after the acceptance would pass
  // without the push having done anything.
  await waitFor(() => expect(result.current.user?.isRequested).toBe(true));
  await sandbox.actAs('elena', 'PUT', `/api/user/follow-request/accept/${me.id}/0`);
  await act(async () => emitForegroundPush({ type: '2', fromUserId: ELENA }));
  await waitFor(() => expect(result.current.user).toMatchObject({ isRequested: false, isFollowed: true }));
});
