import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { storage } from '@/platform/storage';

const ADDRESS_LENGTH = 42;

async function readFlag(key: string): Promise<boolean | undefined> {
  const flag = await quietStorage.getText(key);
  return flag === '1' || flag === '0' ? flag === '1' : undefined;
}

const writeFlag = (key: string, isSet: boolean) => quietStorage.setText(key, isSet ? '1' : '0');

/** What plain storage says about a wallet, so that start-up, menus and gates never raise a prompt. */
export function walletMarkers(suffix: string) {
  const addressKey = `corvanta.wallet.publicAddress.v1${suffix}`;
  const everCreatedKey = `corvanta.wallet.everCreated.v1${suffix}`;
  const hasPhraseKey = `corvanta.wallet.hasMnemonic.v1${suffix}`;
  const backedUpKey = `corvanta.wallet.mnemonic.backedup.v1${suffix}`;

  return {
    async readAddress(): Promise<string | null> {
      const address = await quietStorage.getText(addressKey);
      return address?.startsWith('0x') && address.length === ADDRESS_LENGTH ? address : null;
    },
    async writeAddress(address: string): Promise<void> {
      await quietly('caching the wallet address', async () => {
        await storage.setItem(addressKey, address);
        await storage.setItem(everCreatedKey, '1');
      });
    },
    /** For a key that was replaced. No address is better than the old one: the next unlock rebuilds it. */
    async replaceAddress(address: string): Promise<void> {
      await storage.setItem(addressKey, address).catch(() => quietStorage.remove(addressKey));
    },

    /** Whether a wallet was made or unlocked here, which holds also while the address is lost. */
    wasEverCreated: async () => (await readFlag(everCreatedKey)) === true,
    markEverCreated: () => writeFlag(everCreatedKey, true),

    /** Undefined until the secure store has been asked. */
    readHasPhrase: () => readFlag(hasPhraseKey),
    writeHasPhrase: (hasPhrase: boolean) => writeFlag(hasPhraseKey, hasPhrase),

    /** Undefined when the phone has no word on it. */
    readBackedUp: () => readFlag(backedUpKey),
    /** False for a phrase that was just made: a backup that the account has on record is of an earlier one. */
    writeBackedUp: (isBackedUp: boolean) => writeFlag(backedUpKey, isBackedUp),

    async forget(): Promise<void> {
      await quietly('clearing the wallet address', () =>
        storage.multiRemove([addressKey, everCreatedKey, hasPhraseKey, backedUpKey]),
      );
    },
  };
}
