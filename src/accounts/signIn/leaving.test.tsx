/*
 * Covers leaving a sign-in while something it waits for is still out. Each test holds back an
 * answer, leaves, then lets the answer come and checks that it changes nothing: no toast appears,
 * or the account in use stays. The first test renders a page alone and unmounts it; the others run
 * the whole app, start adding an account and go by the current route.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { startAddAccount } from '@/accounts/saved/startAddAccount';
import { testHandle } from '@/app/sandbox/testHandle';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { screens } from '@/navigation/screens';
import { googleSignIn, type GoogleSignInResult } from '@/platform/googleSignIn';
import { localNotifications } from '@/platform/localNotifications';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

import { LoginPage } from './login/LoginPage';
import { SignupPage } from './signUp/SignupPage';

const sandbox = setUpSandbox();

// "JOIN CORVANTA: This has gone through." tells somebody who has not joined that they have.
it.each([
  ['signing in', LoginPage],
  ['joining', SignupPage],
])('%s says nothing of a link that is sent once the page was left', async (_, Page) => {
  const view = await render(<Page />, { wrapper: onScreen });
  // Held before the press, so that the answer cannot arrive while the page is still there.
  const release = await sandbox.hold('POST auth/magic-link/request');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'liam@example.com');
  // A page without checkboxes yields an empty list here, so the same steps serve both pages.
  for (const terms of screen.queryAllByRole('checkbox')) await fireEvent.press(terms);
  await fireEvent.press(screen.getByRole('button', { name: 'Send magic link' }));
  // Proves that the request went out before the page is left; without this, an empty toast list
  // could just mean that nothing was sent.
  await waitFor(async () => expect(await sandbox.requests('POST auth/magic-link/request')).toHaveLength(1));
  await view.unmount();
  await act(release);
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

// The second entry is the route that leaving must end on, the third is the act of leaving.
it.each<[string, string, () => Promise<void>]>([
  ['the phone’s back button', screens.home, async () => void device.app.pressBack()],
  [
    'a tapped notification',
    screens.notificationScreens,
    async () => {
      await localNotifications.show({ channelId: 'messages', data: { forUserId: '1' } });
      device.notifications.press();
    },
  ],
])(
  '%s leads from adding an account into the one in use, and a late sign-in not out of it',
  async (_, route, leave) => {
    const email = 'maya@example.com';
    // Google's part is answered at once, so what stays open is the login request to the server.
    jest
      .spyOn(googleSignIn, 'signIn')
      .mockResolvedValue({ status: 'signedIn', email, serverAuthCode: `sandbox-google:${email}` });
    await renderApp(sandbox);
    await act(() => startAddAccount());
    await settle(sandbox);
    expect(testHandle.currentRoute()).toBe(screens.login);
    const release = await sandbox.hold('auth/login-with-google');
    await fireEvent.press(screen.getByRole('button', { name: 'Continue with Google' }));
    await waitFor(async () => expect(await sandbox.requests('auth/login-with-google')).toHaveLength(1));
    await act(leave);
    await waitFor(() => expect(testHandle.currentRoute()).toBe(route), PATIENCE);
    await act(release);
    await settle(sandbox);
    // Maya's login has been answered by now, yet the account from before must still be the current
    // one.
    expect(getCurrentUser()?.username).toBe('ava');
  },
);

it('whoever goes back while Google is still busy with another account stays in the one in use', async () => {
  // Here it is Google's part that stays open: the test settles this promise itself, after going
  // back.
  const chosen = Promise.withResolvers<GoogleSignInResult>();
  jest.spyOn(googleSignIn, 'signIn').mockReturnValue(chosen.promise);
  await renderApp(sandbox);
  await act(() => startAddAccount());
  await settle(sandbox);
  await fireEvent.press(screen.getByRole('button', { name: 'Continue with Google' }));
  // Going back before Google was asked would test a sign-in that never started.
  await waitFor(() => expect(googleSignIn.signIn).toHaveBeenCalled());
  await act(() => device.app.pressBack());
  await waitFor(() => expect(testHandle.currentRoute()).toBe(screens.home), PATIENCE);
  const email = 'maya@example.com';
  await act(() => chosen.resolve({ status: 'signedIn', email, serverAuthCode: `sandbox-google:${email}` }));
  await settle(sandbox);
  expect(getCurrentUser()?.username).toBe('ava');
});
