/*
 * Takes the session's token pair through restoring, replacing, clearing and failed storage,
 * against a simulated device and a sandbox server. The pair lives in module-level memory as well
 * as in storage, so the cache is reset before each test, and again within one that must see what
 * was really stored. Entries put straight into the device stand for what an earlier run left
 * behind.
 */
import { getUser } from '@/core/storage/storedUser';
import { secureStore } from '@/platform/secureStore';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { handleAuthFailure } from './handleAuthFailure';
import {
  clearSessionToken,
  getAuthTokenAsync,
  getUserToken,
  onSessionTokenChange,
  resetAuthTokenCache,
  setSessionToken,
} from './sessionTokens';

const sandbox = setUpSandbox();
const storeSecurely = (password: string) =>
  device.secureStore.entries.set('userToken', { username: 'userToken', password });

beforeEach(resetAuthTokenCache);

// Text that is not JSON is tried as a bare token, so "a.b.c" passes and "garbage" fails for want
// of three parts. The refresh token "undefined" fails the same check and becomes null without
// costing the session its access token.
test.each([
  ['{"token":"a.b.c","refreshToken":"d.e.f"}', { token: 'a.b.c', refreshToken: 'd.e.f' }],
  ['{"accessToken":"a.b.c","refreshToken":"undefined"}', { token: 'a.b.c', refreshToken: null }],
  ['a.b.c', { token: 'a.b.c', refreshToken: null }],
  ['null', null],
  ['garbage', null],
])('restores the stored session %s', async (stored, tokens) => {
  storeSecurely(stored);
  expect(await getUserToken()).toEqual(tokens);
});

test('moves a pair from plain storage into the secure store', async () => {
  device.storage.values.set('userToken', 'a.b.c');

  expect(await getAuthTokenAsync()).toBe('a.b.c');
  expect(device.storage.values.has('userToken')).toBe(false);
  expect(device.secureStore.entries.get('userToken')?.password).toBe('a.b.c');
});

test('a key store that refuses for a while signs nobody out', async () => {
  storeSecurely('a.b.c');
  const refuse = jest
    .spyOn(secureStore, 'read')
    .mockResolvedValue({ status: 'failed', error: new Error('busy') });
  // Null comes only after the retries are used up, and it is not remembered as "no session": the
  // next reader goes back to storage.
  expect(await getUserToken()).toBeNull();
  expect(
    await handleAuthFailure({
      plane: 'platform',
      endpoint: '',
      code: 'missing_token',
      status: 401,
      token: null,
    }),
  ).toBe(false);

  const heard = jest.fn();
  const stop = onSessionTokenChange(heard);
  refuse.mockRestore();
  expect(await getAuthTokenAsync()).toBe('a.b.c');
  // A read from storage normally emits nothing. This one does because an earlier read was refused,
  // and callers who got null then need to hear of the token.
  expect(heard).toHaveBeenCalledWith({ token: 'a.b.c', previousToken: null });
  stop();
});

test.each([
  ['sign-in', () => setSessionToken('x.y.z'), 'x.y.z'],
  ['sign-out', () => clearSessionToken('test'), null],
])('a read still under way does not undo a %s', async (_name, change, token) => {
  storeSecurely('a.b.c');
  // The read starts first, but the change fills `held` before the read comes back, and `held ??=`
  // then leaves it alone. A sign-out holds NO_SESSION rather than undefined for the same reason.
  const [read] = await Promise.all([getAuthTokenAsync(), change()]);
  expect(read).toBe(token);

  // Without this the second read would be answered from memory and prove nothing about storage.
  resetAuthTokenCache();
  expect(await getAuthTokenAsync()).toBe(token);
});

test('keeps the refresh token for the same member only', async () => {
  const { refreshToken } = await signInAs(sandbox, 'ava');

  // No refresh token is passed, so the held one is kept if the user ids in the two access tokens
  // do not differ.
  await setSessionToken((await sandbox.signIn('ava')).accessToken);
  expect(await getUserToken()).toMatchObject({ refreshToken });

  await setSessionToken((await sandbox.signIn('liam')).accessToken);
  expect(await getUserToken()).toMatchObject({ refreshToken: null });
});

test('a pair that cannot be stored still serves this run, and is stored once the phone can', async () => {
  jest.useFakeTimers();
  device.secureStore.failNext('write');

  expect(await setSessionToken('a.b.c')).toBe(true);
  expect(await getAuthTokenAsync()).toBe('a.b.c');
  expect(device.secureStore.entries.size).toBe(0);

  // The failed write is handed to `storeLater`, whose retry has to fall within these ten seconds
  // of fake time.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(device.secureStore.entries.size).toBe(1);
  jest.useRealTimers();
});

test('an unusable token ends the session', async () => {
  await signInAs(sandbox);

  expect(await setSessionToken('undefined')).toBe(false);
  expect(device.secureStore.entries.size).toBe(0);
  expect(await getUser()).toBeNull();
});
