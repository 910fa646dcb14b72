/*
 * Sends real requests through the shared client to a sandbox back end and checks what its
 * interceptors do around them: which headers go out, which answers still reach their caller, how
 * failures are told apart and when the line counts as lost. Session, account epoch and clock are
 * shared state, so the order of sign-ins, held answers and releases within a test is what it is
 * about.
 */
import { waitFor } from '@testing-library/react-native';

import { Auth } from '@/core/api/Auth';
import { bumpAccountEpoch, setAccountSwitching } from '@/core/session/accountEpoch';
import { setAuthToken } from '@/core/session/authToken';
import { resetAuthTokenCache, clearSessionToken, peekAuthToken } from '@/core/session/sessionTokens';
import { setLanguage } from '@/core/storage/preferences';
import { line } from '@/lib/line';
import { readRecord, unwrapData } from '@/lib/read';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { mainApi } from './apiClient';
import { bearerHeader } from './bearerHeader';
import { findWhenDone } from './findWhenDone';
import { httpClient } from './httpClient';
import { readFailure } from './readFailure';

const sandbox = setUpSandbox();
const lastHeaders = async () => (await sandbox.requests('user/me')).at(-1)?.headers;

// A switch left on would leave later requests without a token of their own pending for ever.
afterEach(() => setAccountSwitching(false));

test('after a restart our own host gets the token and the languages, and a foreign one gets none', async () => {
  const [member] = await sandbox.members();
  const answer = await Auth.login({ email: member?.email ?? '', password: member?.password ?? '' });
  const token = String(readRecord(unwrapData(answer)).token);
  await setAuthToken(token);
  await setLanguage('it');
  resetAuthTokenCache();

  await mainApi.get('user/me');
  expect(await lastHeaders()).toMatchObject({
    authorization: `Bearer ${token}`,
    'x-app-lang': 'en',
    'x-content-lang': 'it',
  });
  expect([...device.storage.values.values()].join()).not.toContain(token);

  // The other name leads to the same sandbox, so the request can still be inspected, but its host
  // matches none of ours. The given header holds no usable token and is removed as well.
  await sandbox.answer('user/me', {});
  await httpClient.get(`${sandbox.url.replace('127.0.0.1', 'localhost')}/api/user/me`, {
    headers: { Authorization: 'Bearer undefined' },
  });
  expect(Object.keys((await lastHeaders()) ?? {}).join()).not.toMatch(/authorization|-lang/);
});

test('an empty bearer gives way to the session token', async () => {
  const { accessToken } = await signInAs(sandbox);

  await mainApi.get('user/me', { headers: { authorization: 'Bearer ' } });
  expect(await lastHeaders()).toMatchObject({ authorization: `Bearer ${accessToken}` });
});

test('during a switch only a request with a token of its own goes out', async () => {
  await signInAs(sandbox);
  const { accessToken } = await sandbox.signIn('liam');
  const settled = jest.fn();

  setAccountSwitching(true);
  // Not awaited, because an abandoned request never settles. The next one carries its own token
  // and returns from `withSession` before the switch is looked at.
  mainApi.get('user/me').then(settled, settled);
  await mainApi.get('user/me', { headers: bearerHeader(accessToken) });

  expect(await sandbox.requests('user/me')).toMatchObject([
    { headers: { authorization: `Bearer ${accessToken}` } },
  ]);
  expect(settled).not.toHaveBeenCalled();
});

// `leave` runs while the requests are held. A new epoch marks them as stale by itself; a sign-out
// does so because the sender is no longer the member in use. A failure is dropped for that second
// reason only once somebody else has signed in, hence the last row.
test.each([
  ['answer after a switch', () => Promise.resolve(), bumpAccountEpoch],
  ['failure after a switch', () => sandbox.expireTokens(), bumpAccountEpoch],
  ['answer after a sign-out', () => Promise.resolve(), () => clearSessionToken('test')],
  ['failure after the next sign-in', () => sandbox.expireTokens(), () => signInAs(sandbox, 'liam')],
])("an earlier account's %s never reaches its caller", async (_name, prepare, leave: () => unknown) => {
  await signInAs(sandbox);
  await prepare();
  const release = await sandbox.hold('user/me', { times: 2 });
  const settled = jest.fn();
  mainApi.get('user/me').then(settled, settled);
  mainApi.get('user/me', { headers: bearerHeader(peekAuthToken()) }).then(settled, settled);
  // Both must have arrived before the member leaves, or they would be stopped on the way out
  // instead of on the way back.
  await waitFor(async () => expect(await sandbox.requests('user/me')).toHaveLength(2));

  await leave();
  await release();
  // A full round trip for the next member gives the older answers time to reach a caller, if they
  // were going to.
  await signInAs(sandbox, 'liam');
  await mainApi.get('user/me');

  expect(settled).not.toHaveBeenCalled();
});

test('a failure tells a refusal, a lost line, a time limit and an abort apart', async () => {
  await signInAs(sandbox);
  const failure = (options = {}) => mainApi.get('user/me', options).catch(readFailure);

  // Of a list of complaints `readFailure` gives the first as the message, where the coded client
  // joins them all.
  await sandbox.fail('user/me', {
    status: 422,
    body: { error: 'BAD_NAME', message: ['Too short', 'Taken'] },
  });
  expect(await failure()).toMatchObject({
    kind: 'refused',
    status: 422,
    code: 'BAD_NAME',
    message: 'Too short',
  });

  await sandbox.drop('user/me');
  expect(await failure()).toMatchObject({ kind: 'offline', status: undefined, serverMessage: undefined });
  expect(readFailure({ code: 'firestore/unavailable' })).toMatchObject({ kind: 'offline' });

  await sandbox.hold('user/me');
  expect(await failure({ timeoutMs: 50 })).toMatchObject({ kind: 'timeout' });

  const controller = new AbortController();
  controller.abort();
  expect(await failure({ signal: controller.signal })).toMatchObject({ kind: 'canceled' });
});

test('whoever comes back waits for what they left on its way, and nobody else does', async () => {
  await signInAs(sandbox, 'liam');
  const release = await sandbox.hold('POST post/:id/repost');
  void mainApi.post('post/107/repost');
  await waitFor(async () => expect(await sandbox.requests('POST post/:id/repost')).toHaveLength(1));
  await signInAs(sandbox, 'ava');
  const look = jest.fn(async () => undefined);
  await findWhenDone(look);
  expect(look).toHaveBeenCalledTimes(1);

  await signInAs(sandbox, 'liam');
  // The post was sent by this member and a switch has happened since, so `findWhenDone` looks,
  // waits for the held post and looks again: one look for ava and two here make three. Awaiting it
  // before the release would leave it waiting on the held post.
  const found = findWhenDone(look);
  await release();
  await found;
  expect(look).toHaveBeenCalledTimes(3);
});

test('a service that alone cannot be reached says nothing of the line', async () => {
  await signInAs(sandbox);
  const now = jest.spyOn(Date, 'now');
  const returned = jest.fn();
  const stop = line.onReturn(returned);
  // Each call freezes the clock at its present reading plus `ms`, so the minutes add up without
  // real waiting.
  const pass = (ms: number) => now.mockReturnValue(Date.now() + ms);
  for (let minute = 0; minute < 3; minute++) {
    // Losses are noted by host and port, so this failure must not make the sandbox's next answer
    // look like a return.
    await expect(httpClient.get('http://127.0.0.1:1/prices')).rejects.toThrow();
    pass(60_000);
    await mainApi.get('user/me');
  }
  expect(returned).not.toHaveBeenCalled();

  await sandbox.drop('user/me');
  await expect(mainApi.get('user/me')).rejects.toThrow();
  await mainApi.get('user/me');
  expect(returned).toHaveBeenCalledTimes(1);
  stop();
  now.mockRestore();
});

test('a line that stays silent is lost, and a slow server is still there', async () => {
  await signInAs(sandbox);
  const now = jest.spyOn(Date, 'now');
  const returned = jest.fn();
  const stop = line.onReturn(returned);
  // The first number is how long ago the host was last heard when the time limit strikes. After 1
  // second the server is merely slow; after 60 the line counts as lost, and the next answer as its
  // return. The limit of 50 ms itself runs in real time.
  for (const [silentMs, returns] of [
    [1000, 0],
    [60_000, 1],
  ] as const) {
    await mainApi.get('user/me');
    now.mockReturnValue(Date.now() + silentMs);
    await sandbox.hold('user/me');
    await expect(mainApi.get('user/me', { timeoutMs: 50 })).rejects.toThrow();
    await mainApi.get('user/me');
    expect(returned).toHaveBeenCalledTimes(returns);
  }
  stop();
  now.mockRestore();
});
