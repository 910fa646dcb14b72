import { loadChain } from '@/money/keys/chain/loadChain';
import { pendingPhraseEntry } from '@/money/keys/walletSecrets';

import { migrationRecord } from './migrationRecord';

const PROMPT_TITLE = 'Confirm to unlock your new wallet';

/** The wallet that a migration is moving to. */
export interface PendingWallet {
  mnemonic: string;
  address: string;
  privateKey: string;
}

export async function toPendingWallet(mnemonic: string): Promise<PendingWallet> {
  const { address, privateKey } = (await loadChain()).deriveWallet(mnemonic);
  if (!privateKey) throw new Error('HD_DERIVATION_NO_KEY');
  return { mnemonic, address, privateKey };
}

/** Prompts when there is one. Null only when there is certainly none. */
export async function readPendingWallet(): Promise<PendingWallet | null> {
  if ((await migrationRecord.readStep()) === 'done' || !(await pendingPhraseEntry.exists())) return null;
  if (await migrationRecord.isOfAnotherMember()) throw new Error('MIGRATION_OF_ANOTHER_MEMBER');
  const mnemonic = await pendingPhraseEntry.read(PROMPT_TITLE);
  return mnemonic === null ? null : toPendingWallet(mnemonic);
}

export async function requirePendingWallet(): Promise<PendingWallet> {
  const wallet = await readPendingWallet();
  if (!wallet) throw new Error('MIGRATION_NEW_MNEMONIC_LOST');
  return wallet;
}
