import { getPack } from '@/i18n/usePack';
import { hasMnemonicBackup, loadLocalWallet } from '@/money/keys/localWallet';
import { getMigrationProgress } from '@/money/keys/migration/migrationRecord';
import { getCachedWalletAddress, hasEverCreatedWallet, readBackedUp } from '@/money/keys/walletMarkers';

import { payHomeStrings } from './payHomeStrings';

export interface BindingMismatch {
  local: string;
  /** Null while the account has no address. */
  remote: string | null;
}

/** Prompts only when the cached address is lost and there is reason to expect a key. */
export async function readDeviceAddress(hasServerAddress: boolean): Promise<string | null> {
  const cached = await getCachedWalletAddress();
  if (cached || !(hasServerAddress || (await hasEverCreatedWallet()))) return cached;
  return (await loadLocalWallet(getPack(payHomeStrings).unlockPrompt))?.address ?? null;
}

export async function readBackupState() {
  const [hasPhrase, isConfirmed, migration] = await Promise.all([
    hasMnemonicBackup(),
    readBackedUp(),
    getMigrationProgress(),
  ]);
  return { hasPhrase, isConfirmed, isMigrating: migration !== null };
}

export function findMismatch(local: string | null, remote: string | null): BindingMismatch | null {
  return local && local.toLowerCase() !== remote?.toLowerCase() ? { local, remote } : null;
}
