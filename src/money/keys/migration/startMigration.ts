import { sameAddress } from '@/core/format/walletAddresses';
import { loadChain } from '@/money/keys/chain/loadChain';
import { myWallet, type PhoneWallet } from '@/money/keys/record/phoneWallet';
import { inWalletTurn } from '@/money/keys/record/walletTurns';

import { migrationRecord } from './migrationRecord';
import { readPendingPhrase, toPendingWallet } from './pendingWallet';

export interface NewWallet {
  mnemonic: string;
  newAddress: string;
}

async function createPendingWallet(wallet: PhoneWallet) {
  const pending = await toPendingWallet((await loadChain()).generatePhrase());
  await migrationRecord(wallet).clear();
  await wallet.pendingPhrase.write(pending.mnemonic);
  return pending;
}

/** A later wallet without a phrase takes over what is pending. One with a phrase would be lost to it. */
async function adoptRecord(wallet: PhoneWallet) {
  const record = migrationRecord(wallet);
  if (!(await record.isOfAnotherWallet())) return;
  if (await wallet.phrase.exists()) throw new Error('MIGRATION_OF_ANOTHER_WALLET');
  await record.writeTransfers([]);
  await record.writeStep('started');
}

async function start(wallet: PhoneWallet): Promise<NewWallet> {
  if (!(await wallet.key.exists())) throw new Error('LEGACY_KEY_UNAVAILABLE');
  await adoptRecord(wallet);
  const record = migrationRecord(wallet);
  const phrase = await readPendingPhrase(wallet);
  const { mnemonic, address } = phrase ? await toPendingWallet(phrase) : await createPendingWallet(wallet);
  const current = await wallet.readAddress();
  if (current && !sameAddress(current, address)) await record.writeOldAddress(current);
  await record.writeNewAddress(address);
  if (!(await record.readStep())) await record.writeStep('started');
  return { mnemonic, newAddress: address };
}

/** Answers the pending phrase while there is one, because funds may already sit at its address. */
export const startMigration = () => inWalletTurn(myWallet, start);
