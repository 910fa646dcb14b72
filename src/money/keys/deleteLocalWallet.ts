import { clearFinishedMigration } from './migration/migrationRecord';
import { clearAddressCache } from './walletMarkers';
import { keyEntry, phraseEntry } from './walletSecrets';

/** The flags go last: while a secret stays on the phone, the wallet still shows and can be deleted again. */
export async function deleteLocalWallet(): Promise<void> {
  await keyEntry.remove();
  await phraseEntry.remove();
  await clearFinishedMigration();
  await clearAddressCache();
}
