import { act, renderHook, waitFor } from '@testing-library/react-native';

import { loginFlow } from '@/accounts/signIn/login/loginFlow';
import { endSession } from '@/core/session/endSession';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { googleSignIn } from '@/platform/googleSignIn';
import { device } from '@/testing/device';
import { renderRootStack, rootRouteName } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { withStore } from '@/testing/withStore';

import { useProviderSignIn } from './useProviderSignIn';

setUpSandbox();
afterEach(() => endSession('test'));

async function signInAsRemoved() {
  const email = 'ruben@example.com';
  jest
    .spyOn(googleSignIn, 'signIn')
    .mockResolvedValue({ status: 'signedIn', email, serverAuthCode: `sandbox-google:${email}` });
  await renderRootStack();
  const onDeactivated = jest.fn();
  const { result } = await renderHook(() => useProviderSignIn(loginFlow, onDeactivated), {
    wrapper: withStore,
  });
  await act(async () => result.current.signInWith('google'));
  await waitFor(() => expect(onDeactivated).toHaveBeenCalled());
  return result;
}

it('brings a removed account back, although Google vouches only once', async () => {
  const result = await signInAsRemoved();
  await act(async () => result.current.onReactiveAccount());
  await waitFor(() => expect(getCurrentUser()?.status).toBe('active'));
  await waitFor(() => expect(rootRouteName()).toBe('App'));
  expect(device.alerts.open).toEqual([]);
});

it('signs nobody in who leaves their account removed', async () => {
  const result = await signInAsRemoved();
  await act(async () => result.current.onDeclined());
  await waitFor(() => expect([getCurrentUser(), peekAuthToken()]).toEqual([null, null]));
});
