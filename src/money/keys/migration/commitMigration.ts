import { replaceCachedAddress, writeHasMnemonic } from '@/money/keys/walletMarkers';
import { keyEntry, phraseEntry } from '@/money/keys/walletSecrets';

import { migrationRecord } from './migrationRecord';
import { requirePendingWallet, type PendingWallet } from './pendingWallet';

/** Overwrites the legacy key. Call it only once the funds have arrived and the server has been told. */
export async function commitMigration(unlocked?: PendingWallet): Promise<void> {
  await migrationRecord.writeStep('deleting');
  const { privateKey, mnemonic, address } = unlocked ?? (await requirePendingWallet());

  await keyEntry.write(privateKey);
  await replaceCachedAddress(address);
  await phraseEntry.write(mnemonic);
  await writeHasMnemonic(true);
  await migrationRecord.writeStep('done');
}
