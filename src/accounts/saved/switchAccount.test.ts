/*
 * Runs switching, adding and leaving of accounts against a sandbox server and a simulated phone,
 * with the app's own store and navigation. Each test starts with liam and ava saved in that order
 * and ava in use, since the setup signs them in one after the other. Many tests hold a request,
 * act while it is pending and then release it, which places an event in the middle of a switch or
 * a sign-out. Others change the server's view of a member first, to see what a switch makes of the
 * refusal.
 */
import { act, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { googleLoginAction } from '@/accounts/session/providerLoginActions';
import { logoutAction, logoutAllAccountsAction } from '@/accounts/session/signOutActions';
import { App } from '@/core/api/App';
import { configureHttpClient } from '@/core/http/configureHttpClient';
import { showAccountSuspended } from '@/core/session/accountClosure';
import { setAuthToken } from '@/core/session/authToken';
import { endSession } from '@/core/session/endSession';
import { tokenUserId } from '@/core/session/jwt';
import { setTokenKeeper } from '@/core/session/renewTokens';
import { getUserToken, peekAuthToken, resetAuthTokenCache } from '@/core/session/sessionTokens';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { storedSession } from '@/core/session/storedSession';
import { setSecurityPin } from '@/core/storage/appLock';
import { getUser } from '@/core/storage/storedUser';
import { setAppTheme, setUnseenChat } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { hasUnsentTexts, noteUnsent, setTyped } from '@/lib/typedTexts';
import { device } from '@/testing/device';
import { renderRootStack, rootRouteName } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { createTypedMark } from '@/ui/inUse/createTypedMark';

import { getAccountUser } from './accountUsers';
import { getAddAccountEmail, isAddAccountMode } from './addAccountMode';
import { peekAccounts } from './archiveStore';
import { forgetAllAccounts } from './forgetAllAccounts';
import { finishHandOver } from './handOver';
import { installAccountWatcher } from './installAccountWatcher';
import { keepRenewedTokens } from './keepRenewedTokens';
import { listAccounts } from './listAccounts';
import { markNeedsReauth } from './markNeedsReauth';
import { readOwnSession } from './readOwnSession';
import { removeAccount } from './removeAccount';
import { startAddAccount } from './startAddAccount';
import { switchAccount } from './switchAccount';
import { syncActiveAccount } from './syncActiveAccount';

/**
 * The ids belong to the sandbox's members and don't follow the order of signing in: liam is saved
 * first and still has 2.
 */
const AVA = '1';
const LIAM = '2';
const REFRESH = 'auth/access-refresh-token';
const WITHDRAWAL = 'DELETE fcm-token/:token';
/** Longer than the 700 ms after which a switch is announced. */

const sandbox = setUpSandbox();
const app = () => store.getState().appReducer;
/**
 * Reads the archive as it is at the moment of the call, so a change that is still being written
 * needs a waitFor around it.
 */
const saved = (userId: string) => peekAccounts().find((account) => account.userId === userId);
const savedNames = () => peekAccounts().map(({ username }) => username);
const owesWithdrawal = () => device.storage.values.has('cq.accounts.pushLeft.v1');
/**
 * Waits, because the notice of a switch comes from a timer that starts only when the switch is
 * through.
 */
const expectNotice = (text: string) => waitFor(() => expect(device.toasts).toContain(text));

/**
 * The sync after each sign-in is what puts that session in the archive before the next one
 * replaces it. The last name given ends up in use: save('sofia', 'ava') adds sofia and returns to
 * ava.
 */
async function save(...usernames: string[]) {
  for (const username of usernames) {
    await signInAs(sandbox, username);
    await syncActiveAccount();
  }
}

/**
 * Only a switch that went through is announced, so a refused one is not waited for. Waiting also
 * lets the overlay's timer run out before the test goes on.
 */
async function switchToLiam() {
  const isSwitched = await act(() => switchAccount(LIAM));
  if (isSwitched) await expectNotice("You're now using @liam");
  return isSwitched;
}

/**
 * Reads the member from the bearer token of each request, which shows in whose name a push
 * registration was withdrawn, whoever is in use by then.
 */
async function withdrawnIds() {
  const requests = await sandbox.requests(WITHDRAWAL);
  return requests.map(({ headers }) => tokenUserId(headers.authorization?.replace('Bearer ', '')));
}

beforeAll(() => {
  installAccountWatcher();
  setTokenKeeper(keepRenewedTokens);
});

// Ava has to come last, as the tests take her to be the account in use and liam to be the one
// switched to.
beforeEach(async () => {
  configureHttpClient();
  await renderRootStack();
  await save('liam', 'ava');
});

// The session ends before the saved accounts are forgotten, and the next test then builds its
// archive anew.
afterEach(async () => {
  await endSession('test');
  await forgetAllAccounts();
});

describe('switching', () => {
  test('moves the session, and nothing of the account left reaches the next', async () => {
    store.dispatch(setAppTheme('light'));
    store.dispatch(setUnseenChat(4));
    device.storage.values.set('cq_auth_provider', 'apple');
    // Ava's request stays unanswered until liam is in use, so that its reply arrives in the wrong
    // session.
    const release = await sandbox.hold('GET user/me');
    const heard = jest.fn();
    // One mock takes both the answer and the error, so the check below fails if the old request
    // settles in either way.
    App.user().then(heard, heard);
    await waitFor(async () => expect(await sandbox.requests('GET user/me')).toHaveLength(1));

    expect(await act(() => switchAccount(LIAM))).toBe(true);
    await release();
    await expectNotice("You're now using @liam");

    expect(heard).not.toHaveBeenCalled();
    // The unseen count falls from 4 to 0 with the account, while the theme belongs to the phone
    // and stays light.
    expect(app()).toMatchObject({ user: { id: LIAM }, unseenChat: 0, theme: 'light' });
    expect(await getUserToken()).toEqual({
      token: saved(LIAM)?.token,
      refreshToken: saved(LIAM)?.refreshToken,
    });
    expect([(await getUser())?.id, rootRouteName(), await sandbox.isConnected('liam')]).toEqual([
      LIAM,
      'App',
      true,
    ]);
    // The provider key written above moves into ava's record, and leaves the phone's storage
    // because liam has none to put in its place.
    expect([saved(AVA)?.authProvider, device.storage.values.has('cq_auth_provider')]).toEqual([
      'apple',
      false,
    ]);
    expect(await listAccounts()).toMatchObject([
      { userId: LIAM, active: true },
      { userId: AVA, active: false },
    ]);
  });

  test('cut short by the end of the app, leaves everybody their own session', async () => {
    // Liam's token is stored while the archive still names ava as active: the state between the
    // token's write and the record of the switch.
    await setAuthToken(saved(LIAM)?.token ?? null);
    const { token, refreshToken } = saved(AVA) ?? {};
    expect(await readOwnSession(AVA)).toEqual({ token, refreshToken });
    await markNeedsReauth(AVA);
    // Once her saved tokens are gone the answer is null. Liam's token, which is still the stored
    // one, must not be given out as hers.
    expect(await readOwnSession(AVA)).toBeNull();
  });

  test('the next start finds a renewed session that the phone could only store with the saved account', async () => {
    // Tokens tell their time in whole seconds.
    await delay(1000);
    // The renewed token can't be written to its usual place, which leaves the saved account as the
    // only lasting copy.
    device.secureStore.failNext('write', 'userToken');
    expect(await trySilentRefresh()).toBe(true);
    const renewed = await getUserToken();
    // Without this the token would still come from memory, and the test would not show what a new
    // start reads.
    resetAuthTokenCache();
    expect(await readOwnSession(AVA)).toEqual(renewed);
  });

  test('never opens the app past a waiting lock', async () => {
    await setSecurityPin('1234');
    await switchToLiam();
    // A switch ends in enterAppOrLock, so with a PIN set it stops at the lock and not at the app's
    // screens.
    expect(rootRouteName()).toBe('security-flow');
  });

  test('renews an expired token first', async () => {
    const before = saved(LIAM)?.token;
    await sandbox.expireTokens('liam');

    expect(await switchToLiam()).toBe(true);
    // The archive must hold the renewed token and not the expired one, or the next switch to liam
    // would start from a dead session.
    expect(saved(LIAM)?.token).not.toBe(before);
    await expect(App.user()).resolves.toBeDefined();
  });

  test('keeps a session that was renewed meanwhile', async () => {
    // The refresh for ava is on its way when liam takes over, and is answered only afterwards.
    const release = await sandbox.hold(REFRESH);
    const renewal = trySilentRefresh();
    await waitFor(async () => expect(await sandbox.requests(REFRESH)).toHaveLength(1));
    await switchToLiam();
    await release();
    // False, because the account in use is no longer the one that the renewal was for.
    expect(await renewal).toBe(false);

    // With her access token expired, the way back to ava needs a refresh token that the server
    // still accepts, so the late renewal must not have cost her that.
    await sandbox.expireTokens('ava');
    expect(await act(() => switchAccount(AVA))).toBe(true);
    expect(tokenUserId(peekAuthToken())).toBe(AVA);
  });

  // None of these answers says that the account itself is refused. A 401 alone doesn't either, as
  // long as the refresh after it fails for want of a network or with a 503.
  test.each<[string, () => Promise<unknown>]>([
    ['no network', () => sandbox.drop('GET user/me')],
    ['another 403', () => sandbox.fail('GET user/me', { status: 403 })],
    [
      'a refresh without network',
      () => Promise.all([sandbox.fail('GET user/me', { status: 401 }), sandbox.drop(REFRESH)]),
    ],
    [
      'a refresh that answers 503',
      () =>
        Promise.all([sandbox.fail('GET user/me', { status: 401 }), sandbox.fail(REFRESH, { status: 503 })]),
    ],
  ])('goes on with what the phone has after %s', async (_name, breakServer) => {
    await breakServer();
    expect(await switchToLiam()).toBe(true);
    // The server gave no member, so the last name comes from what the phone had stored, and the
    // account is not marked for a new sign-in.
    expect([app().user?.lastName, saved(LIAM)?.needsReauth]).toEqual(['Carter', false]);
  });

  // Both refusals drop liam's saved tokens, but only a revoked session opens the sign-in screen
  // with his address filled in. For a deactivated member the notice is all, hence the null.
  test.each<[string, () => Promise<unknown>, string, string | null]>([
    [
      'revoked',
      () => sandbox.revokeTokens('liam'),
      'The session of @liam has expired: sign in again for this account.',
      'liam@example.com',
    ],
    [
      'deactivated',
      () => sandbox.updateMember('liam', { status: 'deactivated' }),
      '@liam is not available right now.',
      null,
    ],
  ])('to a %s account leaves the session as it was', async (_name, close, notice, emailToSignIn) => {
    await close();
    expect(await switchToLiam()).toBe(false);

    // The list of toasts is compared whole, so a second notice would fail, and the token must
    // still be ava's.
    expect([device.toasts, getAddAccountEmail(), tokenUserId(peekAuthToken())]).toEqual([
      [notice],
      emailToSignIn,
      AVA,
    ]);
    expect(saved(LIAM)).toMatchObject({ needsReauth: true, token: null, refreshToken: null });
  });
});

test('typed texts go with the account only once the member agrees, in one question', async () => {
  // Two marked fields on different screens and one unsent letter give three reasons to ask, yet
  // the list of open alerts must hold exactly one.
  const [name, note] = [createTypedMark(), createTypedMark()];
  name.type('', 'Ava', { screenKey: 'profile' });
  note.type('', 'Hello', { screenKey: 'ticket' });
  setTyped(['application', 1], 'letter', 'Dear all');
  noteUnsent(['application', 1]);

  // Not awaited here, since the switch stands still until the question is answered.
  const staying = switchAccount(LIAM);
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Discard your changes?' }]));
  device.alerts.press('Stay');
  expect([await staying, tokenUserId(peekAuthToken()), hasUnsentTexts()]).toEqual([false, AVA, true]);

  // A revoked target leads from the switch into adding an account, which has a question of its
  // own. The empty list of alerts below shows that it is not asked after the member has already
  // agreed.
  await sandbox.revokeTokens('liam');
  const leaving = switchAccount(LIAM);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Leave'));
  expect([await leaving, isAddAccountMode(), device.alerts.open]).toEqual([false, true, []]);
  name.settle();
  note.settle();
});

describe('adding', () => {
  test('an account that signs in on top is saved, without the data or the refresh token of the other', async () => {
    store.dispatch(setUnseenChat(4));
    await act(() => startAddAccount());
    // Adding only opens the sign-in screens, and ava's session goes on beneath them.
    expect([isAddAccountMode(), rootRouteName()]).toEqual([true, 'Auth']);

    const email = 'maya@example.com';
    await store.dispatch(googleLoginAction({ googleToken: `sandbox-google:${email}`, fcmToken: '', email }));
    expect([isAddAccountMode(), app().unseenChat]).toEqual([false, 0]);
    // Maya comes third, after liam and ava. Her sign-in brought no refresh token, and null shows
    // that ava's was not saved under her name.
    await waitFor(() => expect(peekAccounts()[2]).toMatchObject({ username: 'maya', refreshToken: null }));
  });

  test('is over once the account in use signs in again, another takes over, or no session is left', async () => {
    const email = 'ava@example.com';
    // The order matters: the switch puts liam in use for the last round, and the end of the
    // session comes last because it leaves nobody signed in.
    for (const end of [
      () =>
        store.dispatch(googleLoginAction({ googleToken: `sandbox-google:${email}`, fcmToken: '', email })),
      () => switchAccount(LIAM),
      () => endSession('test'),
    ]) {
      await act(() => startAddAccount());
      expect(isAddAccountMode()).toBe(true);
      await act(async () => {
        await end();
      });
      expect(isAddAccountMode()).toBe(false);
    }
    await expectNotice("You're now using @liam");
  });

  test('with five saved, only signing in again is offered, and a sixth pushes out the oldest', async () => {
    // Liam and ava are there already, so these three make five.
    await save('sofia', 'maya', 'noah');
    await act(() => startAddAccount());
    expect([isAddAccountMode(), device.toasts]).toEqual([
      false,
      ['You can add up to 5 accounts on this phone.'],
    ]);
    // An account that is already saved takes no new place, so the limit doesn't stop it.
    await act(() => startAddAccount({ reauthUserId: AVA }));
    expect(isAddAccountMode()).toBe(true);

    // The sixth account pushes out liam, who was saved first. His stored profile goes too, and his
    // push registration is withdrawn in his own name.
    await save('kenji');
    expect([savedNames(), await getAccountUser(LIAM)]).toEqual([
      ['ava', 'sofia', 'maya', 'noah', 'kenji'],
      null,
    ]);
    await waitFor(async () => expect(await withdrawnIds()).toEqual([LIAM]));
  });
});

describe('leaving', () => {
  test('a sign-out hands over to the other account, and a sync meanwhile does not save it again', async () => {
    device.notifications.drawPush('Sofia: the key is under the mat', 'chat_503');
    // The sign-out waits for this request, which leaves time to look at the phone halfway through.
    const release = await sandbox.hold(WITHDRAWAL);
    const signOut = store.dispatch(logoutAction(true));
    await waitFor(async () => expect(await withdrawnIds()).toEqual([AVA]));
    expect(device.notifications.shown).toEqual([]);
    // The session and the profile are gone from the phone by now, and the withdrawal is noted as
    // owed until the server has answered. Neither this sync nor the refresh below may bring ava
    // back.
    await syncActiveAccount();
    // What a start would find if the app were closed now.
    expect([await storedSession.read(), await getUser(), owesWithdrawal()]).toEqual([null, null, true]);
    await trySilentRefresh();
    await syncActiveAccount();
    await release();
    await act(() => signOut);

    await expectNotice('Logged out of @ava');
    expect([app().user?.id, savedNames(), owesWithdrawal()]).toEqual([LIAM, ['liam'], false]);
  });

  test('an account chosen by hand during a slow sign-out stays in use', async () => {
    // With liam and sofia both left, the hand-over has a choice, so it could replace the one
    // picked by hand.
    await save('sofia', 'ava');
    const release = await sandbox.hold(WITHDRAWAL);
    const signOut = store.dispatch(logoutAction(true));
    await waitFor(async () => expect(await withdrawnIds()).toEqual([AVA]));
    await switchToLiam();
    await release();
    await act(() => signOut);
    expect([app().user?.id, savedNames()]).toEqual([LIAM, ['liam', 'sofia']]);
  });

  test('the next start hands over after a sign-out that was cut short, and only then', async () => {
    // With no sign-out left open there is nothing to finish, and the answer is false.
    expect(await finishHandOver()).toBe(false);
    const release = await sandbox.hold(WITHDRAWAL);
    const signOut = store.dispatch(logoutAction(true));
    await waitFor(async () => expect(await withdrawnIds()).toEqual([AVA]));
    // Does what the next start would do while the first sign-out still hangs. That one is then let
    // go as well and must find nothing left to undo.
    expect(await act(finishHandOver)).toBe(true);
    expect([app().user?.id, savedNames()]).toEqual([LIAM, ['liam']]);
    await release();
    await act(() => signOut);
  });

  test('a suspended account takes none of the others with it', async () => {
    await act(() => showAccountSuspended());
    await waitFor(() => expect(saved(AVA)).toMatchObject({ needsReauth: true }));
    // No token is left in use, but ava stays in the archive as an account that needs a new
    // sign-in, and the hand-over passes on to liam.
    expect([await getUserToken(), await act(finishHandOver)]).toEqual([null, true]);
    expect(app().user).toMatchObject({ id: LIAM });
  });

  test('signing out of all accounts hands over to none, and waits for no line', async () => {
    const release = await sandbox.hold(WITHDRAWAL);
    const signOut = store.dispatch(logoutAllAccountsAction());
    await waitFor(async () => expect(await withdrawnIds()).toEqual([LIAM]));
    // All of this has to come true while the withdrawal is still held, so a phone without a
    // network can sign out of everything too.
    await waitFor(() => expect([app().user, savedNames(), rootRouteName()]).toEqual([null, [], 'Auth']));
    expect([...device.secureStore.entries.keys()]).toEqual([]);
    await release();
    await act(() => signOut);
  });

  test('a revoked session hands over, and stays saved to sign in again', async () => {
    await sandbox.revokeTokens('ava');
    // An ordinary request is enough to find the session revoked. The hand-over follows from it,
    // with a notice about ava in place of the usual one about liam.
    await expect(App.user()).rejects.toBeDefined();
    await expectNotice('The session of @ava has expired: sign in again for this account.');
    expect([app().user?.id, saved(AVA)?.needsReauth]).toEqual([LIAM, true]);
  });

  test('only an account that is not in use can be removed', async () => {
    // Ava is in use, so this call changes nothing. Liam goes in the next one, and his registration
    // is withdrawn with his own token although ava is signed in.
    await removeAccount(AVA);
    await removeAccount(LIAM);
    expect(savedNames()).toEqual(['ava']);
    await waitFor(async () => expect(await withdrawnIds()).toEqual([LIAM]));
  });
});
