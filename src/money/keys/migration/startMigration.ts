import { createQueue } from '@/lib/createQueue';
import { loadChain } from '@/money/keys/chain/loadChain';
import { getCachedWalletAddress } from '@/money/keys/walletMarkers';
import { pendingPhraseEntry, phraseEntry } from '@/money/keys/walletSecrets';

import { clearMigrationProgress, migrationRecord } from './migrationRecord';
import { readPendingWallet, toPendingWallet } from './pendingWallet';

export interface NewWallet {
  mnemonic: string;
  newAddress: string;
}

async function createPendingWallet() {
  const wallet = await toPendingWallet((await loadChain()).generatePhrase());
  await clearMigrationProgress();
  await pendingPhraseEntry.write(wallet.mnemonic);
  return wallet;
}

/** A later wallet without a phrase takes over what is pending. One with a phrase would be lost to it. */
async function adoptRecord() {
  if (!(await migrationRecord.isOfAnotherWallet())) return;
  if (await phraseEntry.exists()) throw new Error('MIGRATION_OF_ANOTHER_WALLET');
  await migrationRecord.writeTransfers([]);
  await migrationRecord.writeStep('started');
}

async function start(): Promise<NewWallet> {
  await adoptRecord();
  const { mnemonic, address } = (await readPendingWallet()) ?? (await createPendingWallet());
  await migrationRecord.writeMember();
  const current = await getCachedWalletAddress();
  if (current && current !== address) await migrationRecord.writeOldAddress(current);
  await migrationRecord.writeNewAddress(address);
  if (!(await migrationRecord.readStep())) await migrationRecord.writeStep('started');
  return { mnemonic, newAddress: address };
}

const inTurn = createQueue();

/** Answers the pending phrase while there is one, because funds may already sit at its address. */
export const startMigration = () => inTurn(start);
