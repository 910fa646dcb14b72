// What plain storage says about the wallet, so that start-up, menus and gates never raise a prompt.
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { storage } from '@/platform/storage';

const ADDRESS_KEY = 'corvanta.wallet.publicAddress.v1';
const EVER_CREATED_KEY = 'corvanta.wallet.everCreated.v1';
const HAS_MNEMONIC_KEY = 'corvanta.wallet.hasMnemonic.v1';
export const MNEMONIC_BACKUP_FLAG_KEY = 'corvanta.wallet.mnemonic.backedup.v1';

const ADDRESS_LENGTH = 42;

async function readFlag(key: string): Promise<boolean | undefined> {
  const flag = await quietStorage.getText(key);
  return flag === '1' || flag === '0' ? flag === '1' : undefined;
}

export async function getCachedWalletAddress(): Promise<string | null> {
  const address = await quietStorage.getText(ADDRESS_KEY);
  return address?.startsWith('0x') && address.length === ADDRESS_LENGTH ? address : null;
}

export const hasEverCreatedWallet = async () => (await quietStorage.getText(EVER_CREATED_KEY)) === '1';

export const markEverCreated = () => quietStorage.setText(EVER_CREATED_KEY, '1');

export async function writeAddressCache(address: string): Promise<void> {
  await quietly('caching the wallet address', async () => {
    await storage.setItem(ADDRESS_KEY, address);
    await storage.setItem(EVER_CREATED_KEY, '1');
  });
}

/** For a key that was replaced. No address is better than the old one: the next unlock rebuilds it. */
export async function replaceCachedAddress(address: string): Promise<void> {
  await storage.setItem(ADDRESS_KEY, address).catch(() => quietStorage.remove(ADDRESS_KEY));
}

export async function clearAddressCache(): Promise<void> {
  await quietly('clearing the wallet address', () =>
    storage.multiRemove([ADDRESS_KEY, EVER_CREATED_KEY, HAS_MNEMONIC_KEY, MNEMONIC_BACKUP_FLAG_KEY]),
  );
}

/** Undefined until the secure store has been asked. */
export const readHasMnemonic = () => readFlag(HAS_MNEMONIC_KEY);

export const writeHasMnemonic = (hasMnemonic: boolean) =>
  quietStorage.setText(HAS_MNEMONIC_KEY, hasMnemonic ? '1' : '0');

export const markBackedUp = () => quietStorage.setText(MNEMONIC_BACKUP_FLAG_KEY, '1');

/** For a phrase that was just made: a backup that the account has on record is of an earlier one. */
export const markNotBackedUp = () => quietStorage.setText(MNEMONIC_BACKUP_FLAG_KEY, '0');

/** Undefined when the phone has no word on it. */
export const readBackedUp = () => readFlag(MNEMONIC_BACKUP_FLAG_KEY);
