import type { PhoneWallet } from '@/money/keys/record/phoneWallet';

import { migrationRecord } from './migrationRecord';
import type { PendingWallet } from './pendingWallet';

/**
 * Overwrites the legacy key. Call it only once the funds have arrived and the server has been told, and while the wallet
 * is held.
 */
export async function commitMigration(wallet: PhoneWallet, pending: PendingWallet): Promise<void> {
  const record = migrationRecord(wallet);
  if (await record.isOfAnotherWallet()) throw new Error('MIGRATION_OF_ANOTHER_WALLET');
  await record.writeStep('deleting');

  // The address first: what is sent to the new one can be reached from here on, even if the app ends before the key.
  await wallet.replaceAddress(pending.address);
  await wallet.key.write(pending.privateKey);
  await wallet.phrase.write(pending.mnemonic);
  await wallet.writeHasPhrase(true);
  await record.writeStep('done');
}
