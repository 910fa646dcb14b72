import { loadChain } from '@/money/keys/chain/loadChain';
import type { PhoneWallet } from '@/money/keys/record/phoneWallet';

import { migrationRecord } from './migrationRecord';

const PROMPT_TITLE = 'Confirm to unlock your new wallet';

/** The wallet that a migration is moving to. */
export interface PendingWallet {
  mnemonic: string;
  address: string;
  privateKey: string;
}

export async function toPendingWallet(mnemonic: string): Promise<PendingWallet> {
  const { deriveWallet } = await loadChain();
  const { address, privateKey } = await deriveWallet(mnemonic);
  if (!privateKey) throw new Error('HD_DERIVATION_NO_KEY');
  return { mnemonic, address, privateKey };
}

/** The phrase of an unfinished migration, whose wallet may hold funds. Prompts when there is one. */
export async function readPendingPhrase(wallet: PhoneWallet): Promise<string | null> {
  const hasOne =
    (await migrationRecord(wallet).readStep()) !== 'done' && (await wallet.pendingPhrase.exists());
  return hasOne ? wallet.pendingPhrase.read(PROMPT_TITLE) : null;
}

export async function requirePendingWallet(wallet: PhoneWallet): Promise<PendingWallet> {
  const mnemonic = await readPendingPhrase(wallet);
  if (mnemonic === null) throw new Error('MIGRATION_NEW_MNEMONIC_LOST');
  return toPendingWallet(mnemonic);
}
