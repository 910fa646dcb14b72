import { StackActions } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { renderRootStack } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useGroupDraft } from './useGroupDraft';

const sandbox = setUpSandbox();

test('a group that is made late knows that its maker has gone to another screen', async () => {
  await signInAs(sandbox, 'ava');
  await renderRootStack();
  const onCreated = jest.fn();
  const { result } = await renderHook(() => useGroupDraft(onCreated));
  await act(async () =>
    result.current.change({ name: 'Climbers', description: 'Tuesdays', members: [{ id: '2' }, { id: '3' }] }),
  );
  await sandbox.hold('POST conversation/group');
  await act(async () => result.current.handleCreateGroupChat());
  await act(async () => navigationRef.dispatch(StackActions.push(screens.auth)));
  await sandbox.restore();

  await waitFor(() => expect(onCreated).toHaveBeenCalled());
  const [, isStillHere] = onCreated.mock.calls[0];
  expect(isStillHere()).toBe(false);
});
