/*
 * Runs the provider hook with the login flow against the sandbox server, with Google's answer
 * mocked and the member's reply to the reactivation question held back until a test gives it. The
 * cases cover a reactivation that fails, one whose answer is lost, and a member who declines.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { loginFlow } from '@/accounts/signIn/login/loginFlow';
import { endSession } from '@/core/session/endSession';
import { getUserToken } from '@/core/session/sessionTokens';
import { getUser } from '@/core/storage/storedUser';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { store } from '@/core/store/store';
import { googleSignIn } from '@/platform/googleSignIn';
import { device } from '@/testing/device';
import { renderRootStack, rootRouteName } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useProviderSignIn } from './useProviderSignIn';

const sandbox = setUpSandbox();
// Session and store outlive a single test, so without this the next one would start with the last
// member still signed in.
afterEach(() => endSession('test'));

/** Answers the question whether the account is to come back. */
async function signInAsRemoved() {
  const email = 'ruben@example.com';
  // The picker is replaced by a fixed answer, so the flow goes straight on to the login request.
  jest
    .spyOn(googleSignIn, 'signIn')
    .mockResolvedValue({ status: 'signedIn', email, serverAuthCode: `sandbox-google:${email}` });
  await renderRootStack();
  // Each question leaves its resolve function here, which lets a test decide when and how the
  // member replies.
  const answers: ((isWanted: boolean) => void)[] = [];
  const confirm = () => new Promise<boolean>((resolve) => answers.push(resolve));
  const { result } = await renderHook(() => useProviderSignIn(loginFlow, confirm), { wrapper: withStore });
  await act(async () => result.current('google'));
  // Waits for exactly one open question and takes it out, so a second call waits for a new
  // question instead of answering the old one again.
  return async (isWanted: boolean) => {
    await waitFor(() => expect(answers).toHaveLength(1));
    await act(async () => answers.pop()?.(isWanted));
  };
}

it('brings a removed account back, although Google vouches only once', async () => {
  const answer = await signInAsRemoved();
  // The first yes runs into this failure. The second question must come from the same press, as
  // the hook is called just once, so Google is not asked again.
  await sandbox.fail('user/self-reactivate');
  await answer(true);
  await answer(true);
  await waitFor(() => expect(rootRouteName()).toBe('App'));
  expect(getCurrentUser()).toMatchObject({ username: 'ruben', status: undefined });
  expect(device.alerts.open).toEqual([]);
  expect(store.getState().loaderReducer.isLoading).toBe(false);
});

it('asks no second time for an account that is back, although the answer got lost', async () => {
  const answer = await signInAsRemoved();
  // Only one yes is given: if the hook asked again, nobody would reply and the wait for the App
  // route would run out.
  await sandbox.lose('user/self-reactivate');
  await answer(true);
  await waitFor(() => expect(rootRouteName()).toBe('App'));
  expect(getCurrentUser()).toMatchObject({ username: 'ruben', status: undefined });
});

it('leaves the phone as it was until the member wants a removed account back', async () => {
  await signInAs(sandbox, 'ava');
  // The token and stored user of the member already signed in, to compare with after the no.
  const before = await Promise.all([getUserToken(), getUser()]);
  const answer = await signInAsRemoved();
  // Makes sure that the login request was really sent; otherwise unchanged data would prove
  // nothing.
  await waitFor(async () => expect(await sandbox.requests('auth/login-with-google')).toHaveLength(1));
  await answer(false);
  expect(await Promise.all([getUserToken(), getUser()])).toEqual(before);
  expect(getCurrentUser()?.username).toBe('ava');
});
