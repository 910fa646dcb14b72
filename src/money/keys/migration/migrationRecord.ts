import type { Hash } from 'viem';

import { sameAddress } from '@/core/format/walletAddresses';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { parseJson, readList, readOneOf, readRecord, readText } from '@/lib/read';
import { sameId } from '@/lib/sameId';
import { getCachedWalletAddress } from '@/money/keys/walletMarkers';
import { pendingPhraseEntry } from '@/money/keys/walletSecrets';
import { storage } from '@/platform/storage';

const STATE_KEY = 'corvanta.migration.state.v1';
const NEW_ADDRESS_KEY = 'corvanta.migration.new_address.v1';
const OLD_ADDRESS_KEY = 'corvanta.migration.old_address.v1';
const TRANSFERS_KEY = 'corvanta.migration.tx_hashes.v1';
const MEMBER_KEY = 'corvanta.migration.member_id.v1';

const STEPS = ['started', 'transferring', 'syncing', 'deleting', 'done'] as const;
type MigrationStep = (typeof STEPS)[number];

export interface MigrationTransfer {
  symbol: 'CVQ' | 'POL';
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
  const symbol = readOneOf(storedSymbol, ['CVQ', 'POL']);
  return symbol && isHash(txHash) ? { symbol, amountWei: readText(amountWei) ?? '0', txHash } : undefined;
}

/** What survives an interruption. A failed read or write rejects. */
export const migrationRecord = {
  readStep: async () => readOneOf(await storage.getItem(STATE_KEY), STEPS),
  writeStep: (step: MigrationStep) => storage.setItem(STATE_KEY, step),

  readNewAddress: () => storage.getItem(NEW_ADDRESS_KEY),
  writeNewAddress: (address: string) => storage.setItem(NEW_ADDRESS_KEY, address),

  readOldAddress: () => storage.getItem(OLD_ADDRESS_KEY),
  writeOldAddress: (address: string) => storage.setItem(OLD_ADDRESS_KEY, address),

  /**
   * It outlives the wallet that it began with, too, and must not take over the next one. One from an older
   * version names no wallet.
   */
  async isOfAnotherWallet(): Promise<boolean> {
    const current = await getCachedWalletAddress();
    const own = await Promise.all([migrationRecord.readOldAddress(), migrationRecord.readNewAddress()]);
    return Boolean(own[0] && current) && !own.some((address) => sameAddress(address, current));
  },

  /** A damaged list reads as empty: the chain, not the list, says what is left to send. */
  readTransfers: async () => readList(parseJson(await storage.getItem(TRANSFERS_KEY)), readTransfer),
  writeTransfers: (transfers: MigrationTransfer[]) =>
    storage.setItem(TRANSFERS_KEY, JSON.stringify(transfers)),

  /** The record outlives a sign-up and an account switch. One from an older version names no member. */
  async isOfAnotherMember(): Promise<boolean> {
    const memberId = await storage.getItem(MEMBER_KEY);
    return Boolean(memberId) && !sameId(memberId, getCurrentUser()?.id);
  },
  writeMember: () => storage.setItem(MEMBER_KEY, getCurrentUser()?.id ?? ''),
};

/** The signed-in member's unfinished migration. Null without one, and when the record cannot be read. */
export async function getMigrationProgress(): Promise<MigrationProgress | null> {
  try {
    const step = await migrationRecord.readStep();
    if (!step || step === 'done') return null;
    if ((await migrationRecord.isOfAnotherMember()) || (await migrationRecord.isOfAnotherWallet()))
      return null;
    return {
      step,
      newAddress: (await migrationRecord.readNewAddress()) ?? undefined,
      transferredTokens: readList(JSON.parse((await storage.getItem(TRANSFERS_KEY)) ?? '[]'), readTransfer),
    };
  } catch {
    return null;
  }
}

/** The phrase goes first: left without its state, it would read as pending. */
export async function clearMigrationProgress(): Promise<void> {
  await pendingPhraseEntry.remove();
  await storage.multiRemove([OLD_ADDRESS_KEY, NEW_ADDRESS_KEY, TRANSFERS_KEY, MEMBER_KEY, STATE_KEY]);
}

/** A finished record holds a second copy of the live phrase. An unfinished one may be the only way to funds. */
export async function clearFinishedMigration(): Promise<void> {
  if ((await migrationRecord.readStep()) === 'done') await clearMigrationProgress();
}
