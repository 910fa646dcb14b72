/*
 * Drives the rewards calls against a sandbox server and checks how each one ends: with the answer,
 * with a plain HTTP error, with an auth failure, or not at all. Every test starts signed in and
 * then scripts what the server does before it makes its calls. Where the session or the account
 * has to change in mid-flight, the request is held open until that change is done.
 */
import { waitFor } from '@testing-library/react-native';

import { getAuthToken } from '@/core/session/authToken';
import { notifyAccountChange } from '@/lib/accountChange';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getV3Network } from './getV3Network';
import { getV3Onboarding } from './getV3Onboarding';
import { getV3Referrals } from './getV3Referrals';
import { getV3Vcvq } from './getV3Vcvq';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

it('keeps a session that only the rewards service refuses', async () => {
  const token = getAuthToken();
  // Only this path answers 401 while the session itself stays good, so the call must end as a 503
  // with the token untouched.
  await sandbox.fail('GET me/vcvq', { status: 401 });
  await expect(getV3Vcvq()).rejects.toMatchObject({ status: 503, code: 'v3_auth_unavailable' });
  expect(getAuthToken()).toBe(token);
});

it('renews a stale session and asks once more', async () => {
  await sandbox.expireTokens();
  await expect(getV3Vcvq()).resolves.toMatchObject({ activationState: 'active' });
  // The first request meets the 401, the second carries the renewed token.
  expect(await sandbox.requests('GET me/vcvq')).toHaveLength(2);
});

it('fails as an auth failure when the session is lost, and with the status otherwise', async () => {
  await sandbox.fail('GET me/vcvq', { status: 500 });
  await expect(getV3Vcvq()).rejects.toMatchObject({ message: 'v3 /v3/me/vcvq failed: HTTP 500' });
  await sandbox.revokeTokens();
  await expect(getV3Vcvq()).rejects.toMatchObject({ isAuthFailure: true });
});

it('fails a call that was under way when another one lost the session', async () => {
  const release = await sandbox.hold('GET me/vcvq');
  const slowCall = getV3Vcvq();
  // The request has to be on its way before the tokens are revoked, since the test is about a
  // session lost after sending.
  await waitFor(async () => expect(await sandbox.requests('GET me/vcvq')).toHaveLength(1));
  await sandbox.revokeTokens();
  await expect(getV3Referrals()).rejects.toMatchObject({ isAuthFailure: true });
  await release();
  await expect(slowCall).rejects.toMatchObject({ isAuthFailure: true });
});

it('drops the link steps', async () => {
  await sandbox.answer('GET me/onboarding', { data: { steps: [{ key: 'link_x' }, { key: 'open' }] } });
  expect((await getV3Onboarding()).steps).toMatchObject([{ key: 'open', label: 'open', reward: '?' }]);
});

it('lets every call through that met the stale session together', async () => {
  await sandbox.expireTokens();
  const calls = [getV3Vcvq(), getV3Onboarding(), getV3Referrals(), getV3Network()];
  expect((await Promise.allSettled(calls)).map(({ status }) => status)).toEqual(calls.map(() => 'fulfilled'));
});

it.each(['hold', 'stall'] as const)('tells the next member nothing of a request after a %s', async (wait) => {
  const onAnswer = jest.fn();
  const release = await sandbox[wait]('GET me/vcvq');
  // One handler takes both outcomes, so neither an answer nor an error could go unnoticed.
  void getV3Vcvq().then(onAnswer, onAnswer);
  await waitFor(async () => expect(await sandbox.requests('GET me/vcvq')).toHaveLength(1));
  notifyAccountChange();
  await release();
  // A whole later call gives the released answer time to arrive, so silence here means that the
  // promise stays pending.
  await getV3Onboarding();
  expect(onAnswer).not.toHaveBeenCalled();
});
