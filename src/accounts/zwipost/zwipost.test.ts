/*
 * Follows a sign-in from the opened link to the exchange in the sandbox. The cases cover which
 * links count as callbacks, how a state is spent or replaced, and what the feature switch does.
 */
import { fetchAppConfig } from '@/config/loadAppConfig';
import { splitUrl } from '@/lib/splitUrl';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { completeZwipostLogin } from './completeZwipostLogin';
import { parseZwipostCallbackFromUrl } from './parseZwipostCallbackFromUrl';
import { startZwipostLogin } from './startZwipostLogin';

const EXCHANGE = 'auth/login-with-zwipost';
const MISMATCH = { ok: false, error: { kind: 'state' } };

const sandbox = setUpSandbox();

/**
 * Begins a sign-in and reads its state back from the link that was opened, as the browser would
 * return it.
 */
async function start() {
  await startZwipostLogin();
  return splitUrl(device.links.opened.at(-1))?.query('state') ?? '';
}

// A custom scheme works with or without slashes. A missing state still parses, a missing code does
// not, and a further segment in front makes it another link.
test.each([
  ['https://any.test/auth/zwipost/callback?code=c&state=s', { code: 'c', state: 's' }],
  ['corvanta:auth/zwipost/callback?code=c', { code: 'c', state: '' }],
  ['corvanta://auth/zwipost/callback?state=s', null],
  ['https://any.test/x/auth/zwipost/callback?code=c', null],
])('%s reads as %j', (url, callback) => {
  expect(parseZwipostCallbackFromUrl(url)).toEqual(callback);
});

test('after a restart the stored state counts, once, even when the link arrives twice', async () => {
  // Written to storage alone: no sign-in has been started yet, so memory is empty, as after a
  // restart.
  await storage.setItem('@zwipost_oauth_state', 'before-restart');
  await sandbox.answer(EXCHANGE, { data: { token: 't' } });
  const arrive = () => completeZwipostLogin('c', 'before-restart');
  // The two redemptions take turns, so the second finds the state already removed.
  expect(await Promise.all([arrive(), arrive()])).toMatchObject([{ ok: true }, MISMATCH]);
});

test('only the latest start’s state is accepted, and a wrong one does not spend it', async () => {
  const [older, latest] = [await start(), await start()];
  expect(device.links.opened.at(-1)).toMatch(
    /\?response_type=code&client_id=.+&scope=openid\+offline_access&state=\w{32,}$/,
  );
  // The wrong states go first, so that the latest one passing afterwards shows they did not spend
  // it.
  expect([await completeZwipostLogin('c', older), await completeZwipostLogin('c', '')]).toMatchObject([
    MISMATCH,
    MISMATCH,
  ]);

  await sandbox.answer(EXCHANGE, { data: {} });
  // This failure comes after the state check, which proves the state was accepted.
  expect(await completeZwipostLogin('c', latest, { referCode: 'liam' })).toMatchObject({
    error: { message: 'no token' },
  });
  // A single request: the two refused attempts never reached the server.
  expect(await sandbox.requests(EXCHANGE)).toMatchObject([
    { body: { code: 'c', isApp: true, referCode: 'liam' } },
  ]);
});

test('a callback is refused once the feature is switched off', async () => {
  const state = await start();
  await sandbox.setFlags({ zwipostLogin: false });
  await fetchAppConfig();
  expect(await completeZwipostLogin('c', state)).toEqual({ ok: false, error: { kind: 'disabled' } });

  await sandbox.setFlags({ zwipostLogin: true });
  await fetchAppConfig();
});
