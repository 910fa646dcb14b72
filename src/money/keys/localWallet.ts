import { createQueue } from '@/lib/createQueue';

import { loadChain } from './chain/loadChain';
import {
  hasEverCreatedWallet,
  markEverCreated,
  markNotBackedUp,
  readHasMnemonic,
  writeAddressCache,
  writeHasMnemonic,
} from './walletMarkers';
import { keyEntry, phraseEntry } from './walletSecrets';

export const WALLET_ALREADY_EXISTS = 'WALLET_ALREADY_EXISTS_REFUSING_OVERWRITE';

export interface LocalWallet {
  address: string;
  source: 'created' | 'loaded';
}

export interface CreatedWallet extends LocalWallet {
  mnemonic: string;
}

/** The flag's write may have been lost, so the key entry itself has the last word. */
async function refuseToOverwrite() {
  if (!(await hasEverCreatedWallet()) && !(await keyEntry.exists())) return;
  await markEverCreated();
  throw new Error(WALLET_ALREADY_EXISTS);
}

async function create(force: boolean): Promise<CreatedWallet> {
  if (!force) await refuseToOverwrite();

  const { generatePhrase, deriveWallet } = await loadChain();
  const mnemonic = generatePhrase();
  const { address, privateKey } = deriveWallet(mnemonic);
  if (!privateKey) throw new Error('HD derivation produced no private key');

  await keyEntry.write(privateKey);
  try {
    await phraseEntry.write(mnemonic);
  } catch (error) {
    // Nobody has seen this key's address yet, and it would block every later create.
    await keyEntry.remove();
    throw error;
  }
  await writeAddressCache(address);
  await writeHasMnemonic(true);
  await markNotBackedUp();
  return { address, source: 'created', mnemonic };
}

// Two creates side by side could store one wallet's key with the other's phrase.
const inTurn = createQueue();

export const createLocalWallet = ({ force = false } = {}) => inTurn(() => create(force));

/** Unlocks the key and caches its address. Null without a wallet, and when the prompt or the store fails. */
export async function loadLocalWallet(promptTitle?: string): Promise<LocalWallet | null> {
  try {
    const privateKey = await keyEntry.read(promptTitle);
    if (!privateKey) return null;
    const { address } = (await loadChain()).privateKeyToAccount(privateKey);
    await writeAddressCache(address);
    return { address, source: 'loaded' };
  } catch {
    return null;
  }
}

export async function ensureLocalWallet(): Promise<LocalWallet> {
  const { address, source } = (await loadLocalWallet()) ?? (await createLocalWallet());
  return { address, source };
}

/** Null without a wallet, and when the prompt or the store fails. */
export const exportPrivateKey = (promptTitle = 'Conferma per accedere alla chiave del tuo wallet') =>
  keyEntry.read(promptTitle).catch(() => null);

/** Whether the wallet has a recovery phrase. Never prompts, because a cancelled prompt would tell nothing. */
export async function hasMnemonicBackup(): Promise<boolean> {
  const known = await readHasMnemonic();
  if (known !== undefined) return known;
  try {
    const hasPhrase = await phraseEntry.exists();
    await writeHasMnemonic(hasPhrase);
    return hasPhrase;
  } catch {
    // Not stored, so that the next call asks again. A wallet taken to have none would be offered to be replaced.
    return true;
  }
}
