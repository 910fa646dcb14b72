import { quietly } from '@/core/storage/quietStorage';
import { storedRecord } from '@/core/storage/storedRecord';
import { readNumber, readRecord, readText } from '@/lib/read';

import type { PhoneWallet } from './phoneWallet';

/** A deposit that has left the wallet and is not credited yet. */
export interface PendingSwap {
  txHash: string;
  amountPOLWei: string;
  smartAccountAddress: string;
  ts: number;
  /** The node did not acknowledge it, so it may never have left. */
  isInDoubt?: boolean;
  /** An earlier one that the node had lost. Both have the same place in the chain, which takes only one of them. */
  replaces?: PendingSwap;
}

function readPendingSwap(json: unknown): PendingSwap | undefined {
  const swap = readRecord(json);
  const txHash = readText(swap.txHash);
  if (!txHash) return undefined;
  const replaces = readPendingSwap(swap.replaces);
  return {
    txHash,
    amountPOLWei: readText(swap.amountPOLWei) ?? '',
    smartAccountAddress: readText(swap.smartAccountAddress) ?? '',
    ts: readNumber(swap.ts) ?? 0,
    ...(swap.isInDoubt === true && { isInDoubt: true }),
    ...(replaces && { replaces }),
  };
}

// Should storage fail, this copy still keeps the member from paying twice.
const inMemory = new Map<string, PendingSwap>();

const storedOf = ({ suffix }: PhoneWallet) => storedRecord(`cq_pending_swap_v1${suffix}`, readPendingSwap);

export const loadPendingSwap = async (wallet: PhoneWallet) =>
  inMemory.get(wallet.suffix) ?? storedOf(wallet).readOr(null);

export async function savePendingSwap(wallet: PhoneWallet, swap: PendingSwap): Promise<void> {
  inMemory.set(wallet.suffix, swap);
  await quietly('saving the pending swap', () => storedOf(wallet).write(swap));
}

/** Leaves the record of a later deposit alone. What this one replaced may have been mined, too. */
export async function clearPendingSwap(wallet: PhoneWallet, txHash: string): Promise<void> {
  const swap = await loadPendingSwap(wallet);
  if (swap?.txHash !== txHash) return;
  if (swap.replaces) return savePendingSwap(wallet, swap.replaces);
  inMemory.delete(wallet.suffix);
  await quietly('clearing the pending swap', storedOf(wallet).remove);
}
