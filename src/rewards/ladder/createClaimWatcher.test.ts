/*
 * Drives a claim watcher against the sandbox and reads what it toasts. In the first test each step
 * sets the claimable keys, runs one `check` and empties the toast list, so an expectation sees
 * only what that check announced. The order of the calls matters, since the watcher remembers the
 * claimable keys between them.
 */
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createClaimWatcher } from './createClaimWatcher';

const sandbox = setUpSandbox();
const PHONE = 'You have +20 vCVQ ready for “Verify your phone number”!';
const IDENTITY = 'You have +50 vCVQ ready for “Confirm your identity”!';

it('announces a step once each time it turns claimable, but none from the first read', async () => {
  await signInAs(sandbox, 'ava');
  const watcher = createClaimWatcher(() => false);
  async function toastsWith(...keys: string[]) {
    await sandbox.run('ladder/claimable', { keys });
    await watcher.check();
    return device.toasts.splice(0);
  }

  expect(await toastsWith('signup')).toEqual([]);
  expect(await toastsWith('signup', 'kyc_light', 'verify_phone')).toEqual([PHONE, IDENTITY]);
  // The failed check leaves the remembered keys as they were. The next good one shrinks them to
  // `kyc_light`, so `verify_phone` counts as new again at the end.
  await sandbox.fail('GET me/onboarding');
  expect(await toastsWith('kyc_light')).toEqual([]);
  expect(await toastsWith('kyc_light')).toEqual([]);
  expect(await toastsWith('kyc_light', 'verify_phone')).toEqual([PHONE]);
});

it('works out what older answers leave to claim', async () => {
  await signInAs(sandbox, 'ava');
  const watcher = createClaimWatcher(() => false);
  await sandbox.answer('GET me/onboarding', { data: { steps: [] } });
  await watcher.check();
  // Without `claimable`, a step counts when it is completed and not claimed; an explicit false
  // wins over that.
  const steps = [
    { key: 'open', completed: true },
    { key: 'refused', completed: true, claimable: false },
    { key: 'paid', completed: true, claimed: true },
  ];
  await sandbox.answer('GET me/onboarding', { data: { steps } });
  await watcher.check();
  expect(device.toasts.splice(0)).toEqual(['You have +? vCVQ ready for “open”!']);
});
