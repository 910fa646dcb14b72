import { getPack } from '@/i18n/usePack';
import { hasMnemonicBackup, loadLocalWallet } from '@/money/keys/localWallet';
import { getMigrationProgress, hasKeptPhrase } from '@/money/keys/migration/migrationRecord';
import { readBinding } from '@/money/keys/readBinding';
import { findUnclaimedWallet, myWallet } from '@/money/keys/record/phoneWallet';

import { payHomeStrings } from './payHomeStrings';

export interface BindingMismatch {
  local: string;
  /** Null while the account has no address. */
  remote: string | null;
}

export interface DeviceWallet {
  address: string | null;
  /** An earlier version left it, and it may be another member's. */
  isUnclaimed: boolean;
}

/** Prompts only when the cached address is lost and there is reason to expect a key. */
export async function readDeviceWallet(hasServerAddress: boolean): Promise<DeviceWallet> {
  const binding = readBinding();
  // It also names the owner of a wallet that an earlier version left.
  if (await findUnclaimedWallet()) await binding;
  const mine = await myWallet();
  const unclaimed = await findUnclaimedWallet();
  const wallet = unclaimed ?? mine;
  const cached = await wallet.readAddress();
  if (cached) return { address: cached, isUnclaimed: unclaimed !== null };
  // The account's address is offered then, which another phone may have replaced.
  await binding;
  if (!unclaimed && !hasServerAddress && !(await mine.wasEverCreated()))
    return { address: null, isUnclaimed: false };

  const found = await loadLocalWallet(getPack(payHomeStrings).unlockPrompt, wallet);
  // Now that its address is known, the phone may know whose it is.
  const isUnclaimed = found !== null && (await findUnclaimedWallet()) !== null;
  return { address: found?.address ?? null, isUnclaimed };
}

export async function readBackupState() {
  const wallet = await myWallet();
  const [hasPhrase, isConfirmed, migration, hasKept] = await Promise.all([
    hasMnemonicBackup(),
    wallet.readBackedUp(),
    getMigrationProgress(),
    hasKeptPhrase(wallet),
  ]);
  return { hasPhrase, isConfirmed, isMigrating: migration !== null, hasKeptPhrase: hasKept };
}

export function findMismatch(local: string | null, remote: string | null): BindingMismatch | null {
  return local && local.toLowerCase() !== remote?.toLowerCase() ? { local, remote } : null;
}
