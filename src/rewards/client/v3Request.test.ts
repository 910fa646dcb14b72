import { getAuthToken } from '@/core/session/authToken';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getV3Onboarding } from './getV3Onboarding';
import { getV3Vcvq } from './getV3Vcvq';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

it('keeps a session that only the rewards service refuses', async () => {
  const token = getAuthToken();
  await sandbox.fail('GET me/vcvq', { status: 401 });
  await expect(getV3Vcvq()).rejects.toMatchObject({ status: 503, code: 'v3_auth_unavailable' });
  expect(getAuthToken()).toBe(token);
});

it('renews a stale session and asks once more', async () => {
  await sandbox.expireTokens();
  await expect(getV3Vcvq()).resolves.toMatchObject({ activationState: 'active' });
  expect(await sandbox.requests('GET me/vcvq')).toHaveLength(2);
});

it('fails as an auth failure when the session is lost, and with the status otherwise', async () => {
  await sandbox.fail('GET me/vcvq', { status: 500 });
  await expect(getV3Vcvq()).rejects.toMatchObject({ message: 'v3 /v3/me/vcvq failed: HTTP 500' });
  await sandbox.revokeTokens();
  await expect(getV3Vcvq()).rejects.toMatchObject({ isAuthFailure: true });
});

it('drops the link steps and works out what older answers leave to claim', async () => {
  const steps = [
    { key: 'link_x', claimable: true },
    { key: 'open', completed: true },
    { key: 'refused', completed: true, claimable: false },
    { key: 'paid', completed: true, claimed: true },
  ];
  await sandbox.answer('GET me/onboarding', { data: { steps } });
  expect((await getV3Onboarding()).steps).toMatchObject([
    { key: 'open', label: 'open', reward: '?', claimable: true },
    { claimable: false },
    { claimable: false },
  ]);
});
