/*
 * Runs the set-up against a sandbox server and a simulated device, and checks what it leaves
 * behind: step states, the stored last step, the bound address and the phrase given to `onFinish`.
 * Every test starts signed in, with a cleared `onFinish` mock. The cases cover a slow creation,
 * refused claims, wallets that already exist, a cancel during binding and the replacement of an
 * earlier address.
 */
import { waitFor } from '@testing-library/react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { deriveWallet } from '@/money/keys/chain/chainLibrary';
import { createLocalWallet } from '@/money/keys/localWallet';
import { secureStore } from '@/platform/secureStore';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createWalletSetup, ONBOARDING_LAST_STEP_KEY } from './createWalletSetup';
import { findSetupEntry } from './findSetupEntry';

const sandbox = setUpSandbox();
const onFinish = jest.fn<void, [string?]>();
const lastStep = () => device.storage.values.get(ONBOARDING_LAST_STEP_KEY);

beforeEach(async () => {
  onFinish.mockClear();
  await signInAs(sandbox);
});

it('goes on with a wallet whose creation outlasted the time limit', async () => {
  const setup = createWalletSetup('none', onFinish);
  const keystore = Promise.withResolvers<boolean>();
  // Only the first `has` call is held, which keeps the creation pending until the test resolves
  // the promise.
  jest.spyOn(secureStore, 'has').mockReturnValueOnce(keystore.promise);

  jest.useFakeTimers();
  void setup.run();
  await jest.advanceTimersByTimeAsync(8000);
  expect(setup.isSlow.get()).toBe(true);
  // 8000 + 7000 ms reaches the 15,000 ms limit, where the slow notice gives way to the error.
  await jest.advanceTimersByTimeAsync(7000);
  // The retry waits on a real delay in step B, which fake timers would hold up for good.
  jest.useRealTimers();
  expect([setup.steps.get().A, setup.errorText.get(), setup.isSlow.get()]).toEqual([
    'error',
    'Please try again.',
    false,
  ]);

  const retry = setup.run();
  // Released only after the retry has begun, so the retry must be waiting for the first creation.
  // The phrase then has to match the bound address.
  keystore.resolve(false);
  await retry;
  expect((await deriveWallet(onFinish.mock.lastCall?.[0] ?? '')).address).toBe(
    getCurrentUser()?.smartAccountAddress,
  );
});

// 503 and 400 map to results that count as failed. 403 means an unverified e-mail, which the
// set-up treats as done. None of them sets the error text or keeps the last step.
it.each([
  [503, 'error'],
  [400, 'error'],
  [403, 'done'],
])('marks a claim answered %d as %s and still hands over the phrase', async (status, state) => {
  await sandbox.fail('wallet/claim-onboarding-airdrop', { status });
  const setup = createWalletSetup('none', onFinish);
  await setup.run();
  expect([setup.steps.get().D, setup.errorText.get(), lastStep()]).toEqual([state, null, undefined]);
  expect(onFinish).toHaveBeenCalledWith(expect.any(String));
});

it.each([
  [
    'the server holds another address',
    () => sandbox.updateMember('ava', { smartAccountAddress: `0x${'12'.repeat(20)}` }),
  ],
  ['the phone holds a wallet', () => createLocalWallet()],
])('ends without a backup when %s', async (_, arrange) => {
  await arrange();
  await createWalletSetup('none', onFinish).run();
  // Compares the whole call list, so a second call would fail the test as well as a phrase would.
  expect(onFinish.mock.calls).toEqual([[undefined]]);
  expect(lastStep()).toBeUndefined();
});

it('leaves an account that holds another address in no need of a set-up', async () => {
  const other = `0x${'12'.repeat(20)}`;
  await sandbox.updateMember('ava', { smartAccountAddress: other });
  await createWalletSetup('none', onFinish).run();
  expect(getCurrentUser()?.smartAccountAddress).toBe(other);
});

it('ignores a binding that ends after a cancel, and resumes there', async () => {
  const release = await sandbox.hold('user/me/smart-account');
  const setup = createWalletSetup('none', onFinish);
  const run = setup.run();
  // Waits until the request has reached the server, so that the cancel falls during the binding
  // and not before it.
  await waitFor(async () => expect(await sandbox.requests('user/me/smart-account')).toHaveLength(1));
  setup.stop();
  await release();
  await run;

  expect(onFinish).not.toHaveBeenCalled();
  // C was recorded before its request began. The wallet is on the phone by then, so the entry
  // depends only on whether the account has an address.
  expect([lastStep(), await findSetupEntry(false), await findSetupEntry(true)]).toEqual(['C', 'C', 'D']);
});

it('takes the place of the wallet that the member has agreed to leave', async () => {
  const earlier = `0x${'12'.repeat(20)}`;
  await sandbox.updateMember('ava', { smartAccountAddress: earlier });
  await createWalletSetup('none', onFinish, earlier).run();
  const phrase = onFinish.mock.lastCall?.[0] ?? '';
  // Signs in again to compare with the address the server holds, not the one in the local store.
  expect((await sandbox.signIn()).user.smartAccountAddress).toBe((await deriveWallet(phrase)).address);
});
