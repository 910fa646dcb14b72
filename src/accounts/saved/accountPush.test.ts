/*
 * Tests push registration and unread marks for accounts that share a phone, against a sandbox
 * server whose requests can be held, dropped or failed. Before each test Liam and then Ava sign
 * in, so Ava is in use and Liam is the saved other account. The bearer token on a recorded request
 * tells whose registration it was.
 */
import { waitFor } from '@testing-library/react-native';

import { logoutAction, logoutAllAccountsAction } from '@/accounts/session/signOutActions';
import { endSession } from '@/core/session/endSession';
import { setTokenKeeper } from '@/core/session/renewTokens';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { store } from '@/core/store/store';
import { createEmitter } from '@/lib/createEmitter';
import { push } from '@/platform/push';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { markAccountUnread, pushIsForOtherAccount } from './accountPush';
import { peekAccounts } from './archiveStore';
import { fetchUnreadForAccounts } from './fetchUnreadForAccounts';
import { forgetAllAccounts } from './forgetAllAccounts';
import { keepRenewedTokens } from './keepRenewedTokens';
import { listAccounts } from './listAccounts';
import { registerFcmForActive } from './pushRegistration';
import { registerFcmForAllAccounts } from './registerFcmForAllAccounts';
import { removeAccount } from './removeAccount';
import { switchAccount } from './switchAccount';
import { syncActiveAccount } from './syncActiveAccount';

const LIAM = '2';
const REGISTRATION = 'POST fcm-token';
const WITHDRAWAL = 'DELETE fcm-token/:token';

const sandbox = setUpSandbox();
const liam = () => peekAccounts().find(({ userId }) => userId === LIAM);

beforeAll(() => setTokenKeeper(keepRenewedTokens));

beforeEach(async () => {
  // The order matters: whoever signs in last stays in use. Each is synced into the archive before
  // the next one signs in.
  for (const username of ['liam', 'ava']) {
    await signInAs(sandbox, username);
    await syncActiveAccount();
  }
});

// The session and the archive live in module state, which would outlast the test.
afterEach(async () => {
  await endSession('test');
  await forgetAllAccounts();
});

test('only the account not in use is registered, once a day, and every account with a new token', async () => {
  await registerFcmForAllAccounts();
  await registerFcmForAllAccounts();
  expect(await sandbox.requests(REGISTRATION)).toMatchObject([
    { headers: { authorization: `Bearer ${liam()?.token}` } },
  ]);

  // The log still holds the first request, so three are expected: Liam's from before, then the
  // forced ones for Ava and Liam.
  await registerFcmForAllAccounts(true);
  expect(await sandbox.requests(REGISTRATION)).toMatchObject(
    [liam()?.token, peekAuthToken(), liam()?.token].map((token) => ({
      headers: { authorization: `Bearer ${token}` },
    })),
  );
});

test('an account that was left in the middle of its registration is registered all the same', async () => {
  const headers = { authorization: `Bearer ${peekAuthToken()}` };
  // Holding the request keeps Ava's registration unfinished while the switch puts Liam in use.
  const release = await sandbox.hold(REGISTRATION);
  void registerFcmForAllAccounts(true);
  await waitFor(async () => expect(await sandbox.requests(REGISTRATION)).toHaveLength(1));
  await switchAccount(LIAM);
  await release();
  await registerFcmForAllAccounts();
  const [overtaken, ...later] = await sandbox.requests(REGISTRATION);
  expect(overtaken).toMatchObject({ headers });
  // The interrupted attempt must not count as done for the day. Ava's second request may come
  // anywhere among the later ones, since Liam may be registered too.
  expect(later).toContainEqual(expect.objectContaining({ headers: expect.objectContaining(headers) }));
});

test('a phone that started in a tunnel is registered once the line is back', async () => {
  await sandbox.drop(REGISTRATION);
  await registerFcmForActive();
  // The second request comes without another call from the test, so the retry is the code's own.
  await waitFor(async () => expect(await sandbox.requests(REGISTRATION)).toHaveLength(2), PATIENCE);
});

test('whoever signs out before the line is back is not registered again', async () => {
  const authorization = `Bearer ${peekAuthToken()}`;
  const line = createEmitter();
  await sandbox.drop(REGISTRATION);
  // The test passes in its own signal for the line, so that it can choose the moment when the line
  // returns.
  await registerFcmForActive(line.subscribe);
  // The withdrawal has been sent but its answer is held back, so the line returns while the
  // sign-out is still under way.
  const release = await sandbox.holdAnswer(WITHDRAWAL);
  const signOut = store.dispatch(logoutAction());
  await waitFor(async () => expect(await sandbox.requests(WITHDRAWAL)).toHaveLength(1));
  line.emit();
  await release();
  await signOut;
  const registrations = await sandbox.requests(REGISTRATION);
  // The one request left is the dropped attempt itself; a retry would make it two.
  expect(registrations.filter(({ headers }) => headers.authorization === authorization)).toHaveLength(1);
});

test('an expired token is renewed and saved, and the registration is sent again', async () => {
  // Read before the renewal, because `liam()` looks at the live archive each time.
  const expired = liam()?.token;
  await sandbox.expireTokens('liam');
  await registerFcmForAllAccounts();

  expect(liam()?.token).not.toBe(expired);
  expect((await sandbox.requests(REGISTRATION)).at(-1)?.headers.authorization).toBe(
    `Bearer ${liam()?.token}`,
  );
});

test('only a refused refresh marks the account', async () => {
  await sandbox.revokeTokens('liam');
  // The first run meets a failing refresh, which says nothing about the session. In the second run
  // the refresh is refused because the tokens were revoked, and only then are they cleared.
  await sandbox.fail('auth/access-refresh-token');
  await registerFcmForAllAccounts();
  expect(liam()?.needsReauth).toBe(false);

  await registerFcmForAllAccounts();
  expect(liam()).toMatchObject({ needsReauth: true, token: null });
});

test('whoever left without a line gets no more messages shown here, and who stays still does', async () => {
  await sandbox.drop(WITHDRAWAL);
  await removeAccount(LIAM);
  // The mark is awaited because it is what tells the later runs that a withdrawal did not get
  // through.
  await waitFor(() => expect(device.storage.values.get('cq.accounts.pushLeft.v1')).toBe('1'));
  await registerFcmForAllAccounts();
  await registerFcmForAllAccounts();
  // Two runs must unregister once and register once: Ava stays, so she needs a registration after
  // the phone has been unregistered.
  expect(await sandbox.calls('push', 'unregister')).toHaveLength(1);
  expect(await sandbox.requests(REGISTRATION)).toMatchObject([
    { headers: { authorization: `Bearer ${peekAuthToken()}` } },
  ]);
});

test('whoever signs in while a slow sign-out still stops the pushes gets theirs under the new token', async () => {
  // The real `unregister` is taken out before the spy replaces it, so that the mock can run it
  // late.
  const [line, { unregister }] = [Promise.withResolvers<void>(), push];
  const stop = jest.spyOn(push, 'unregister').mockImplementationOnce(() => line.promise.then(unregister));
  const signOut = store.dispatch(logoutAllAccountsAction(false));
  await waitFor(() => expect(stop).toHaveBeenCalled());
  await signInAs(sandbox, 'ava');
  line.resolve();
  await signOut;
  // The slow sign-out ends after Ava has signed in, so the last registration must carry the token
  // that the phone has now.
  expect((await sandbox.requests(REGISTRATION)).at(-1)?.body).toEqual({ fcmToken: await push.getToken() });
});

test('news comes from either count, or from a push', async () => {
  const news = async () => fetchUnreadForAccounts(await listAccounts());
  // Three empty conversation counts serve the three calls of `news`, so the first true can only
  // come from the two unread notifications.
  await sandbox.answer('conversation/unseen', { data: 0 }, { times: 3 });
  await sandbox.answer('notification', { data: { unRead: 2 } });
  expect(await news()).toEqual({ [LIAM]: true });

  await sandbox.fail('notification', { times: 2 });
  expect(await news()).toEqual({ [LIAM]: false });
  // Both counts still give nothing, so the last true comes from this mark alone.
  await markAccountUnread(LIAM);
  expect(await news()).toEqual({ [LIAM]: true });
});

test('a push is for another account only when it names one', () => {
  expect([{ forUserId: LIAM }, { forUserId: '1' }, {}].map(pushIsForOtherAccount)).toEqual([
    true,
    false,
    false,
  ]);
});
