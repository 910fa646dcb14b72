import { loadChain } from './chain/loadChain';
import { migrationRecord } from './migration/migrationRecord';
import { readPendingPhrase } from './migration/pendingWallet';
import { myWallet, walletToFill, type PhoneWallet } from './record/phoneWallet';
import { inWalletTurn } from './record/walletTurns';

export const WALLET_ALREADY_EXISTS = 'WALLET_ALREADY_EXISTS_REFUSING_OVERWRITE';

export interface LocalWallet {
  address: string;
  source: 'created' | 'loaded';
}

export interface CreatedWallet extends LocalWallet {
  mnemonic: string;
}

/** The flag may have been lost, or have outlived its key, so the key entry itself has the word. */
async function refuseToOverwrite(wallet: PhoneWallet) {
  if (!(await wallet.key.exists())) return;
  await wallet.markEverCreated();
  throw new Error(WALLET_ALREADY_EXISTS);
}

async function create(wallet: PhoneWallet): Promise<CreatedWallet> {
  await refuseToOverwrite(wallet);

  const { generatePhrase, deriveWallet } = await loadChain();
  // Funds may have reached the wallet that a migration was moving to before the old one was deleted.
  const keptPhrase = await readPendingPhrase(wallet);
  const mnemonic = keptPhrase ?? generatePhrase();
  const { address, privateKey } = await deriveWallet(mnemonic);
  if (!privateKey) throw new Error('HD derivation produced no private key');

  // Deriving takes a while, and nothing may be written over a key.
  await refuseToOverwrite(wallet);
  await wallet.key.write(privateKey);
  try {
    await wallet.phrase.write(mnemonic);
  } catch (error) {
    // Nobody has seen this key's address yet, and it would block every later create.
    await wallet.key.remove();
    throw error;
  }
  await wallet.writeAddress(address);
  await wallet.writeHasPhrase(true);
  await wallet.writeBackedUp(false);
  if (keptPhrase) await migrationRecord(wallet).clear();
  return { address, source: 'created', mnemonic };
}

export const createLocalWallet = () => inWalletTurn(walletToFill, create);

/** Unlocks the key and caches its address. Null without a wallet, and when the prompt or the store fails. */
export async function loadLocalWallet(
  promptTitle?: string,
  wallet?: PhoneWallet,
): Promise<LocalWallet | null> {
  try {
    const { key, writeAddress } = wallet ?? (await myWallet());
    const privateKey = await key.read(promptTitle);
    if (!privateKey) return null;
    const { address } = (await loadChain()).privateKeyToAccount(privateKey);
    await writeAddress(address);
    return { address, source: 'loaded' };
  } catch {
    return null;
  }
}

/** Whether the wallet has a recovery phrase. Never prompts, because a cancelled prompt would tell nothing. */
export async function hasMnemonicBackup(): Promise<boolean> {
  try {
    const wallet = await myWallet();
    const known = await wallet.readHasPhrase();
    if (known !== undefined) return known;
    const hasPhrase = await wallet.phrase.exists();
    await wallet.writeHasPhrase(hasPhrase);
    return hasPhrase;
  } catch {
    // Not stored, so that the next call asks again. A wallet taken to have none would be offered to be replaced.
    return true;
  }
}
