import type { Hash } from 'viem';

import { sameAddress } from '@/core/format/walletAddresses';
import { parseJson, readList, readOneOf, readRecord, readText } from '@/lib/read';
import { myWallet, type PhoneWallet } from '@/money/keys/record/phoneWallet';
import { storage } from '@/platform/storage';

const STEPS = ['started', 'transferring', 'syncing', 'deleting', 'done'] as const;
type MigrationStep = (typeof STEPS)[number];

const SYMBOLS = ['CVQ', 'USDC', 'POL'] as const;

export interface MigrationTransfer {
  symbol: (typeof SYMBOLS)[number];
  amountWei: string;
  txHash: Hash;
}

export interface MigrationProgress {
  step: MigrationStep;
  newAddress?: string;
  transferredTokens: MigrationTransfer[];
}

const isHash = (value: unknown): value is Hash => typeof value === 'string' && value.startsWith('0x');

function readTransfer(value: unknown): MigrationTransfer | undefined {
  const { symbol: storedSymbol, amountWei, txHash } = readRecord(value);
  const symbol = readOneOf(storedSymbol, SYMBOLS);
  return symbol && isHash(txHash) ? { symbol, amountWei: readText(amountWei) ?? '0', txHash } : undefined;
}

/** What survives an interruption. A failed read or write rejects. */
export function migrationRecord(wallet: PhoneWallet) {
  const keyOf = (field: string) => `corvanta.migration.${field}.v1${wallet.migrationSuffix}`;
  const text = (field: string) => ({
    read: () => storage.getItem(keyOf(field)),
    write: (value: string) => storage.setItem(keyOf(field), value),
  });
  const [state, newAddress, oldAddress, transfers] = [
    text('state'),
    text('new_address'),
    text('old_address'),
    text('tx_hashes'),
  ];

  return {
    readStep: async () => readOneOf(await state.read(), STEPS),
    writeStep: (step: MigrationStep) => state.write(step),

    readNewAddress: newAddress.read,
    writeNewAddress: newAddress.write,
    readOldAddress: oldAddress.read,
    writeOldAddress: oldAddress.write,

    /**
     * It outlives the wallet that it began with, too, and must not take over the next one. One from an older
     * version names no wallet.
     */
    async isOfAnotherWallet(): Promise<boolean> {
      const current = await wallet.readAddress();
      const own = await Promise.all([oldAddress.read(), newAddress.read()]);
      return Boolean(own[0] && current) && !own.some((address) => sameAddress(address, current));
    },

    /** A damaged list reads as empty: the chain, not the list, says what is left to send. */
    readTransfers: async () => readList(parseJson(await transfers.read()), readTransfer),
    writeTransfers: (sent: MigrationTransfer[]) => transfers.write(JSON.stringify(sent)),
    /** Rejects for a damaged list. */
    readWholeTransfers: async () => readList(JSON.parse((await transfers.read()) ?? '[]'), readTransfer),

    /** The phrase goes first: left without its state, it would read as pending. */
    async clear(): Promise<void> {
      await wallet.pendingPhrase.remove();
      const fields = ['old_address', 'new_address', 'tx_hashes', 'member_id', 'state'];
      await storage.multiRemove(fields.map(keyOf));
    },
  };
}

/** The signed-in member's unfinished migration. Null without one, and when the record cannot be read. */
export async function getMigrationProgress(): Promise<MigrationProgress | null> {
  try {
    const record = migrationRecord(await myWallet());
    const step = await record.readStep();
    if (!step || step === 'done' || (await record.isOfAnotherWallet())) return null;
    return {
      step,
      newAddress: (await record.readNewAddress()) ?? undefined,
      transferredTokens: await record.readWholeTransfers(),
    };
  } catch {
    return null;
  }
}

export const clearMigrationProgress = async () => migrationRecord(await myWallet()).clear();

/** Whether the phrase of a migration is left that the wallet on this phone has nothing to do with. */
export async function hasKeptPhrase(wallet: PhoneWallet): Promise<boolean> {
  const record = migrationRecord(wallet);
  const step = await record.readStep();
  return step !== 'done' && (await wallet.pendingPhrase.exists()) && (await record.isOfAnotherWallet());
}
