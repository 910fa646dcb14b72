import { createQueue } from '@/lib/createQueue';
import { loadChain } from '@/money/keys/chain/loadChain';
import { pendingPhraseEntry } from '@/money/keys/walletSecrets';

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

async function start(): Promise<NewWallet> {
  const { mnemonic, address } = (await readPendingWallet()) ?? (await createPendingWallet());
  await migrationRecord.writeMember();
  await migrationRecord.writeNewAddress(address);
  if (!(await migrationRecord.readStep())) await migrationRecord.writeStep('started');
  return { mnemonic, newAddress: address };
}

const inTurn = createQueue();

/** Answers the pending phrase while there is one, because funds may already sit at its address. */
export const startMigration = () => inTurn(start);
