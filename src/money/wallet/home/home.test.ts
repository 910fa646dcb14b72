/*
 * Exercises the wallet home against a sandbox server and a simulated device: how addresses are
 * compared, what shows before the account answers, and what a deletion leaves behind. The deletion
 * tests start with phone and account both holding `ADDRESS`, and press the alert buttons by their
 * labels.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createLocalWallet } from '@/money/keys/localWallet';
import { getCachedWalletAddress, myWallet, walletToFill } from '@/money/keys/record/phoneWallet';
import { settleUnbinding } from '@/money/keys/unbinding';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { deleteWallet } from './deleteWallet';
import { findMismatch, readDeviceWallet } from './deviceWallet';
import { rebindWallet } from './rebindWallet';
import { useWalletHome } from './useWalletHome';

const sandbox = setUpSandbox();
const ADDRESS = `0x${'ab'.repeat(20)}`;

// Letter case is ignored, so 0xAB matches 0xab. A phone without an address never counts as
// differing, while an account without one does.
it.each([
  ['0xAB', '0xab', false],
  [null, '0xab', false],
  ['0xab', null, true],
  ['0xab', '0xcd', true],
])('compares the phone’s %s with the account’s %s', (local, remote, differs) => {
  expect(findMismatch(local, remote) !== null).toBe(differs);
});

it('shows the wallet of this phone without waiting for the account', async () => {
  await signInAs(sandbox, 'ava');
  await (await myWallet()).writeAddress(ADDRESS);
  // With the account's answer held back, the read below has to finish from the cached address
  // alone.
  const release = await sandbox.hold('GET user/me');
  expect(await readDeviceWallet(true)).toEqual({ address: ADDRESS, isUnclaimed: false });
  await release();
});

it('shows what the wallet of this phone holds, also while the account uses that of another one', async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: `0x${'cd'.repeat(20)}` });
  await sandbox.run('chain/fund', { address: ADDRESS, POL: '2.5' });
  await signInAs(sandbox, 'ava');
  await (await walletToFill()).writeAddress(ADDRESS);
  const { result } = await renderHook(useWalletHome, { wrapper: onScreen });
  await waitFor(() => expect(result.current.balance.data?.balanceFormatted).toBe('2.5'));
  await settle(sandbox);
});

describe('deleting the wallet', () => {
  // The deletion is not awaited at first, because it stands still until its alerts are answered;
  // `waitFor` repeats each press until the alert is up.
  async function answer(...buttons: string[]) {
    const deletion = deleteWallet(true);
    for (const button of buttons) await waitFor(() => device.alerts.press(button));
    return {
      isGone: await deletion,
      cached: await getCachedWalletAddress(),
      bound: getCurrentUser()?.smartAccountAddress,
    };
  }

  beforeEach(async () => {
    await signInAs(sandbox, 'ava');
    await (await myWallet()).writeAddress(ADDRESS);
    await rebindWallet({ local: ADDRESS, remote: null });
  });

  it('changes nothing without the second yes, or when the key cannot be erased', async () => {
    // Cancelling returns before anything is erased. A failed removal is caught inside
    // `deleteWallet`, which restores the earlier unbinding note and returns false.
    const untouched = { isGone: false, cached: ADDRESS, bound: ADDRESS };
    expect(await answer('Delete', 'Cancel')).toEqual(untouched);
    device.secureStore.failNext('remove');
    expect(await answer('Delete', 'Yes, delete')).toEqual(untouched);
  });

  it('goes on when the server refuses to unbind', async () => {
    // Unbinding is sent after the key is erased and its failure is swallowed, so the refusal does
    // not alter the result.
    await sandbox.fail('PUT user/me/smart-account', { status: 400 });
    expect(await answer('Delete', 'Yes, delete')).toEqual({ isGone: true, cached: null, bound: undefined });
  });

  it('leaves the account linked to the wallet that another phone has made since', async () => {
    const elsewhere = `0x${'cd'.repeat(20)}`;
    await sandbox.updateMember('ava', { smartAccountAddress: elsewhere });
    // This starts `readBinding` but returns early on the cached address, hence the wait below.
    // Without it the deletion could still see `ADDRESS` as bound and miss that the account has
    // moved on.
    await readDeviceWallet(true);
    await waitFor(() => expect(getCurrentUser()?.smartAccountAddress).toBe(elsewhere));
    expect(await answer('Delete', 'Yes, delete')).toEqual({ isGone: true, cached: null, bound: elsewhere });
    expect((await sandbox.signIn()).user.smartAccountAddress).toBe(elsewhere);
  });

  it('still unbinds it after the next wallet, which never got linked, is deleted too', async () => {
    await sandbox.fail('PUT user/me/smart-account', { status: 400, times: Infinity });
    await answer('Delete', 'Yes, delete');
    // At the second deletion the account shows no address, so `bound ?? stillBound` falls back to
    // the first wallet's note, which `settleUnbinding` can deliver once the server is restored.
    await createLocalWallet();
    await answer('Delete', 'Yes, delete');
    await sandbox.restore();
    await settleUnbinding();
    expect((await sandbox.signIn()).user.smartAccountAddress).toBeUndefined();
  });
});
