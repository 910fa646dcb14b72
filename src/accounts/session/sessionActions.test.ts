/*
 * Drives the sign-in, sign-up, sign-out and profile thunks through the app's store against a
 * sandbox server, and checks what is left behind: toasts, alerts, the route, the user and the
 * tokens. Each test starts from a freshly rendered root stack and ends with the accounts and the
 * session removed. A test scripts an endpoint before using it: `answer` sets a reply, `fail` a
 * refusal, `drop` and `lose` break the exchange, and `hold` keeps the answer back until it is
 * released.
 */
import { act, waitFor } from '@testing-library/react-native';

import { addAccountRequest, leaveAddAccountMode } from '@/accounts/saved/addAccountMode';
import { forgetAllAccounts } from '@/accounts/saved/forgetAllAccounts';
import { App } from '@/core/api/App';
import { Auth } from '@/core/api/Auth';
import { endSession } from '@/core/session/endSession';
import { getUserToken, peekAuthToken, resetAuthTokenCache } from '@/core/session/sessionTokens';
import {
  getEnabledBiometry,
  getSecurityPin,
  setBiometryEnabled,
  setSecurityPin,
} from '@/core/storage/appLock';
import { getUser } from '@/core/storage/storedUser';
import type { AppThunk } from '@/core/store/AppThunk';
import { queryClient } from '@/core/store/queryClient';
import { setUnseenChat } from '@/core/store/slices/appActions';
import { getChatUserList } from '@/core/store/slices/chatUserSlice';
import { persistor, store } from '@/core/store/store';
import { mainStrings } from '@/i18n/mainStrings';
import { wipeWalletSetup } from '@/money/keys/wipeWalletSetup';
import { device } from '@/testing/device';
import { renderRootStack, rootRouteName } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';

import { magicLinkVerifyAction } from './linkLoginActions';
import { forgotPassword, loginAction } from './passwordActions';
import { getUserAction, updateProfile } from './profileActions';
import { googleLoginAction } from './providerLoginActions';
import { deleteAction, logoutAction } from './signOutActions';
import { setSignupWipe, signupAction } from './signupAction';

const PASSWORD = 'Corvanta#2024';
const LOGIN = 'auth/login-via-email';
const VERIFY = 'auth/magic-link/verify';

const sandbox = setUpSandbox();
/**
 * One mock serves all tests, so its calls are cleared after each. Within a test, calls from an
 * earlier login still count unless they are cleared by hand.
 */
const onDone = jest.fn();
const app = () => store.getState().appReducer;
/**
 * `act` lets the rendered tree take in the state changes before the test goes on.
 */
const run = (thunk: AppThunk<Promise<unknown>>) => act(() => store.dispatch(thunk));
const login = (name: string, password = PASSWORD) =>
  run(loginAction({ email: `${name}@example.com`, password }, onDone));
const googleLogin = (name: string) => {
  const email = `${name}@example.com`;
  return run(googleLoginAction({ googleToken: `sandbox-google:${email}`, fcmToken: '', email }, { onDone }));
};
/**
 * Toasts come first and open alerts after them, whatever order they appeared in.
 */
const notices = () => [...device.toasts, ...device.alerts.open.map(({ message }) => message)];

beforeEach(renderRootStack);

afterEach(async () => {
  // Checked after every test, because each way out of a thunk has to take the loader down,
  // including refusals and dropped answers.
  expect(store.getState().loaderReducer.isLoading).toBe(false);
  onDone.mockClear();
  await forgetAllAccounts();
  await endSession('test');
});

describe('signing in', () => {
  test('a password opens a session that outlives a restart, with no token in plain storage', async () => {
    await login('ava');
    expect(onDone).toHaveBeenCalledWith(expect.objectContaining({ username: 'ava' }));
    expect(notices()).toEqual(['You’re signed in']);
    await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(true));

    const { userToken } = app();
    // Forces the pending store writes out. Without it the next check could pass simply because
    // nothing had been written yet.
    await persistor.flush();
    expect([...device.storage.values.values()].join()).not.toContain(userToken);

    // Stands in for the restart: with the cache empty, the next request has to find the token in
    // storage.
    resetAuthTokenCache();
    await run(getUserAction());
    expect(await sandbox.requests('GET user/me')).toMatchObject([
      { status: 200, headers: { authorization: `Bearer ${userToken}` } },
    ]);
  });

  // The confirmed address matters. Without it `loginAction` would return silently before it looked
  // at the token, and the row for an unusable token would see no alert.
  const verifiedUser = { id: 1, emailVerifiedAt: '2024-01-01' };

  // Each row holds a name, the attempt and the notices expected. The unconfirmed address expects
  // none, as that login ends without a word.
  test.each<[string, () => Promise<unknown>, string[]]>([
    [
      'a wrong password',
      () => login('ava', 'guess'),
      ['The username or password you entered is incorrect. Please try again.'],
    ],
    ['an unconfirmed address', () => login('nina'), []],
    [
      'no network',
      () => sandbox.drop(LOGIN).then(() => login('ava')),
      ['An unexpected error occurred. Please try again later'],
    ],
    [
      'an unusable token',
      () => sandbox.answer(LOGIN, { data: { token: 'null', user: verifiedUser } }).then(() => login('ava')),
      ['An error occurred during login.'],
    ],
    [
      'one Google sign-in too many',
      () =>
        sandbox
          .fail('auth/login-with-google', { status: 429, code: 'LOGIN_TOO_MANY_ATTEMPTS' })
          .then(() => googleLogin('ava')),
      [mainStrings.in('en').errLoginTooManyAttempts],
    ],
    ['a suspended Google account', () => googleLogin('victor'), ['This account has been suspended.']],
    [
      'a link to a suspended account',
      async () => {
        await sandbox.fail(VERIFY, { status: 403, code: 'USER_DISABLED' });
        // No `onDone` is passed here, since a refused link would call it with false and its kind,
        // and the shared check expects no calls.
        await run(magicLinkVerifyAction('token'));
      },
      ['This account has been suspended.'],
    ],
  ])('%s opens no session', async (_name, attempt, expected) => {
    await attempt();
    // Compared as one array, so a failing row shows the user, the token, the calls and the notices
    // together.
    expect([app().user, peekAuthToken(), onDone.mock.calls, notices()]).toEqual([null, null, [], expected]);
  });

  // Each row gives the button pressed, the member in use afterwards and whether the account came
  // back.
  test.each([
    ['YES', 'ruben', true],
    ['NO', 'ava', false],
  ])(
    'a link to a deactivated account asks whether to bring it back: %s',
    async (choice, username, isBack) => {
      // Someone is signed in beforehand, so that a no can be seen to leave that session in force.
      await login('ava');
      onDone.mockClear();
      const { accessToken, user } = await sandbox.signIn('ruben');
      await sandbox.answer(VERIFY, { data: { token: accessToken, user } });
      // Not awaited, because the thunk waits for the alert to be answered, which happens further
      // down.
      void store.dispatch(magicLinkVerifyAction('token', onDone));
      await waitFor(() => expect(device.alerts.open).toHaveLength(1));
      await act(async () => device.alerts.press(choice));
      // The exact list proves a single call. After a no it is false without a kind, which sets it
      // apart from a failure.
      await waitFor(() => expect(onDone.mock.calls).toEqual([[isBack]]));
      expect(app().user?.username).toBe(username);
      // A no must not reach the server at all.
      expect(await sandbox.requests('user/self-reactivate')).toHaveLength(isBack ? 1 : 0);
    },
  );

  // Each row pairs a status with the kind handed to `onDone` and the text of the toast. A 500 has
  // no kind of its own and becomes "unknown".
  test.each([
    [410, 'expired', 'This sign-in link expired. Tap Send again to get a fresh one.'],
    [429, 'rate_limited', 'Too many attempts — try again in a moment.'],
    [500, 'unknown', 'Sign-in failed. Tap Send again to retry.'],
  ])('a link refused with %i is told as "%s"', async (status, kind, text) => {
    await sandbox.fail(VERIFY, { status });
    await run(magicLinkVerifyAction('token', onDone));
    expect([onDone.mock.calls, notices()]).toEqual([[[false, kind]], [text]]);
  });

  test('a link that is still being checked when a member gives up adding its account leaves theirs in use', async () => {
    await login('ava');
    // Has to be set before the link is dispatched, because the thunk starts watching for a member
    // who goes back as soon as it runs.
    addAccountRequest.set({ email: null });
    const { accessToken, user } = await sandbox.signIn('liam');
    await sandbox.answer(VERIFY, { data: { token: accessToken, user } });
    // Holding the answer makes the order certain: the member leaves while the exchange is still
    // open, and the answer lands afterwards.
    const release = await sandbox.hold(VERIFY);
    const checked = store.dispatch(magicLinkVerifyAction('token', onDone));
    leaveAddAccountMode();
    await release();
    await act(() => checked);
    // Only the last call is compared, as the first login has called `onDone` too.
    expect([app().user?.username, onDone.mock.lastCall]).toEqual(['ava', [false]]);
  });

  test('another member’s link without a user record keeps nothing of the member before', async () => {
    await login('ava');
    // Gives the first member something in the store that must be gone after the switch.
    store.dispatch(setUnseenChat(4));
    const { accessToken } = await sandbox.signIn('liam');
    await sandbox.answer(VERIFY, { data: { token: accessToken } });
    // Keeps a later fetch from filling in the user, so the result shows what the sign-in itself
    // leaves.
    await sandbox.fail('GET user/me');

    await run(magicLinkVerifyAction('token', onDone));
    expect(onDone).toHaveBeenLastCalledWith(true);
    // With no user in the answer, the token's own user id shows that this is another member. The
    // old user is therefore removed and the unseen count reset, where keeping them would mix two
    // accounts.
    expect(app()).toMatchObject({ user: null, unseenChat: 0, userToken: accessToken });
    expect([await getUser(), await getUserToken()]).toEqual([
      null,
      { token: accessToken, refreshToken: null },
    ]);
  });
});

// The first request is refused with a code that the app knows. The second gets no answer, so its
// text must leave open whether the request went through.
test('whoever forgot their password is told what is wrong in words', async () => {
  await run(forgotPassword({ email: 'nobody@example.com' }));
  await sandbox.lose('auth/forgot-password-app');
  await run(forgotPassword({ email: 'ava@example.com' }));
  expect(notices()).toEqual(['Email does not exist', 'No answer came, so this may have gone through.']);
});

describe('signing up', () => {
  // The first key belongs to the wallet itself and the other two to its set-up, which is why
  // `slice(0, 1)` is what survives a new sign-up.
  const WALLET_KEYS = [
    'corvanta.wallet.publicAddress.v1',
    'corvanta.onboarding.step',
    'corvanta.airdrop.claimed',
  ];

  // The wipe is handed to the sign-up from outside, so it has to be registered before these tests
  // can see its effect.
  beforeAll(() => setSignupWipe(wipeWalletSetup));
  afterEach(leaveAddAccountMode);

  // The rows differ in the account name, in whether an account is being added, and in the keys
  // that must remain. The name "ava" is taken, so that sign-up is refused.
  test.each([
    ['forgets the set-up of an earlier account, but not its wallet', 'new', false, WALLET_KEYS.slice(0, 1)],
    ['forgets nothing while an account is being added', 'new', true, WALLET_KEYS],
    ['forgets nothing when it is refused', 'ava', false, WALLET_KEYS],
  ])('%s', async (_name, name, isAdding, keptKeys) => {
    for (const key of WALLET_KEYS) device.storage.values.set(key, '1');
    if (isAdding) addAccountRequest.set({ email: null });

    await run(signupAction({ email: `${name}@example.com`, password: PASSWORD }));
    expect(WALLET_KEYS.filter((key) => device.storage.values.has(key))).toEqual(keptKeys);
    // Holds for all three rows: a sign-up, accepted or not, puts no session in force.
    expect(peekAuthToken()).toBeNull();
  });
});

describe('leaving', () => {
  // For the deletion the server is asked first, and the thunk then clears the phone. Both ways out
  // must leave the same state behind.
  test.each([
    ['a sign-out', () => run(logoutAction(true)), 'You’ve been logged out.'],
    ['a deletion', () => Auth.deleteAccount().then(() => run(deleteAction(true))), 'Delete Account.'],
  ])('%s leaves nothing of the member', async (_name, leave, text) => {
    await login('ava');
    // From here to the wait for the socket, each place that could keep something of the member is
    // filled, as the checks below would pass on an empty phone.
    await Promise.all([setSecurityPin('1234'), setBiometryEnabled()]);
    device.storage.values.set('cq_auth_provider', 'apple');
    device.notifications.drawPush('Liam: the key is under the mat', 'chat_503');
    queryClient.setQueryData(['balance'], 10);
    store.dispatch(getChatUserList({ page_number: 1 }));
    await waitFor(() => expect(store.getState().chatUser.chatUserList).not.toEqual([]));
    // The socket has to be open first, or finding it closed at the end would prove nothing.
    await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(true));

    await leave();
    expect([rootRouteName(), device.toasts.at(-1)]).toEqual(['Auth', text]);
    expect(store.getState()).toMatchObject({
      appReducer: { user: null, userToken: '' },
      chatUser: { chatUserList: [] },
    });
    // Read from storage and not from the store, since clearing one does not show that the other
    // was cleared.
    expect(await Promise.all([getUser(), getUserToken(), getSecurityPin(), getEnabledBiometry()])).toEqual([
      null,
      null,
      null,
      null,
    ]);
    expect([device.storage.values.has('cq_auth_provider'), queryClient.getQueryData(['balance'])]).toEqual([
      false,
      undefined,
    ]);
    expect(device.notifications.shown).toEqual([]);
    // Waits, because the sandbox may see the connection close only after the thunk has ended.
    await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(false));
  });

  test('a record that arrives after the sign-out does not bring the member back', async () => {
    await login('ava');
    const release = await sandbox.hold('GET user/me');
    void store.dispatch(getUserAction(onDone));
    // The request must have reached the server before the sign-out, or the test would not cover an
    // answer that arrives late.
    await waitFor(async () => expect(await sandbox.requests('GET user/me')).toHaveLength(1));

    await run(logoutAction());
    await release();
    // The dropped answer settles nothing, so a later one stands for it.
    await App.user().catch(() => undefined);
    // Both places are checked: `getUserAction` writes to storage as well as to the store, and
    // either would bring the member back.
    expect([app().user, await getUser()]).toEqual([null, null]);
  });
});

test('a profile update is stored, also when its answer got lost, and a taken username is told', async () => {
  await login('ava');
  // The update reaches the server and only its answer is lost. `saveProfile` then reads the
  // profile, finds "New here" in it and counts the save as done.
  await sandbox.lose('PUT user/me');
  await run(updateProfile({ brief: 'New here' }));
  expect(notices()).not.toContain('An unexpected error occurred. Please try again later');
  await run(updateProfile({ username: 'liam' }));

  // The refused username changes nothing, so "ava" stays and so does the brief saved before it.
  expect([app().user, await getUser()]).toMatchObject([
    { brief: 'New here', username: 'ava' },
    { brief: 'New here' },
  ]);
  expect(device.toasts.at(-1)).toBe('The username is taken. Please choose a different one');
});

test('a garbled answer empties no profile that is edited', async () => {
  await login('ava');
  // A user with nothing but an id is not enough to build the whole profile from, so the save stops
  // before its PUT.
  await sandbox.answer('GET user/me', { data: { user: { id: 1 } } });
  await run(updateProfile({ brief: 'New here' }));
  expect(await sandbox.requests('PUT user/me')).toEqual([]);

  // This time the answer is readable but lacks the brief. The save still goes out, and the brief
  // that the app already knows must come through it unchanged.
  const { brief, ...thin } = app().user!;
  await sandbox.answer('GET user/me', { data: { user: thin } });
  await run(updateProfile({ website: 'ava.example' }));
  expect(app().user).toMatchObject({ brief, website: 'ava.example' });
});
