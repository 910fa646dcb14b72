/*
 * Joins the wallet found on this phone with the address the server holds for the member, then
 * loads the balance and the backup state for the result. The device read comes first: until it
 * ends `address` is null, and the other two loads get a null key. After that the phone's own
 * address wins over the server's, and `findMismatch` compares the two. `loadAgain` repeats all
 * three loads.
 */
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { getOnchainBalance, getPolAt } from '@/money/keys/onchainApi';
import { useIsWatched } from '@/navigation/useIsWatched';

import { findMismatch, readBackupState, readDeviceWallet } from './deviceWallet';

export type WalletHome = ReturnType<typeof useWalletHome>;

/** Which wallet the member has: a key on this phone, an address bound on the server, both or neither. */
export function useWalletHome() {
  const user = useCurrentUser();
  const [refreshCount, setRefreshCount] = useState(0);
  const serverAddress = user?.smartAccountAddress || null;

  const device = useLoad(['device-wallet'], () => readDeviceWallet(serverAddress !== null));
  const isLoading = device.status === 'loading';
  // An unclaimed wallet counts as no wallet here, so the server's address is used instead, and the
  // found one goes out only as `foundAddress`.
  const deviceAddress = device.data?.isUnclaimed ? null : (device.data?.address ?? null);
  const address = isLoading ? null : (deviceAddress ?? serverAddress);

  const mismatch = findMismatch(deviceAddress, serverAddress);
  // Nobody may delete a wallet because the one of another phone is empty.
  const balance = useLoad(address ? ['onchain-balance', address, serverAddress] : null, () =>
    mismatch ? getPolAt(mismatch.local) : getOnchainBalance('polygon'),
  );
  const backup = useLoad(address ? ['wallet-backup', address] : null, readBackupState);

  async function loadAgain(how: 'reload' | 'refresh') {
    setRefreshCount((count) => count + 1);
    // The backup has no refresh of its own here, so `refreshing` speaks only for the other two.
    await Promise.all([device[how](), balance[how](), backup.reload()]);
  }
  useOnReturn(useIsWatched(), () => loadAgain('reload'));

  return {
    isLoading,
    address,
    hasKey: deviceAddress !== null,
    boundAddress: serverAddress,
    /** On this phone, but perhaps another member's. */
    foundAddress: device.data?.isUnclaimed ? device.data.address : null,
    mismatch,
    balance,
    backup: backup.data && {
      ...backup.data,
      isConfirmed: backup.data.isConfirmed ?? Boolean(user?.backupCompletedAt),
    },
    refreshCount,
    refreshing: device.refreshing || balance.refreshing,
    refresh: () => loadAgain('refresh'),
    reload: () => loadAgain('reload'),
  };
}
