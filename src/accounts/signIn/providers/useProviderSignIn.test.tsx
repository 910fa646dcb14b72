import { act, renderHook, waitFor } from '@testing-library/react-native';

import { loginFlow } from '@/accounts/signIn/login/loginFlow';
import { endSession } from '@/core/session/endSession';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { googleSignIn } from '@/platform/googleSignIn';
import { device } from '@/testing/device';
import { renderRootStack, rootRouteName } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { withStore } from '@/testing/withStore';

import { useProviderSignIn } from './useProviderSignIn';

setUpSandbox();
afterEach(() => endSession('test'));

it('brings a removed account back, although Google vouches only once', async () => {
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

  await act(async () => result.current.onReactiveAccount());
  await waitFor(() => expect(getCurrentUser()?.status).toBe('active'));
  await waitFor(() => expect(rootRouteName()).toBe('App'));
  expect(device.alerts.open).toEqual([]);
});
