import { quietly } from '@/core/storage/quietStorage';
import { storedRecord } from '@/core/storage/storedRecord';
import { readNumber, readRecord, readText } from '@/lib/read';

/** A deposit that has left the wallet and is not credited yet. It belongs to the phone, like the key that signed it. */
export interface PendingSwap {
  txHash: string;
  amountPOLWei: string;
  smartAccountAddress: string;
  ts: number;
  /** The node did not acknowledge it, so it may never have left. */
  isInDoubt?: boolean;
}

function readPendingSwap(json: unknown): PendingSwap | undefined {
  const swap = readRecord(json);
  const txHash = readText(swap.txHash);
  if (!txHash) return undefined;
  return {
    txHash,
    amountPOLWei: readText(swap.amountPOLWei) ?? '',
    smartAccountAddress: readText(swap.smartAccountAddress) ?? '',
    ts: readNumber(swap.ts) ?? 0,
    ...(swap.isInDoubt === true && { isInDoubt: true }),
  };
}

const stored = storedRecord('cq_pending_swap_v1', readPendingSwap);

// Should storage fail, this copy still keeps the member from paying twice.
let inMemory: PendingSwap | null = null;

export const loadPendingSwap = async () => inMemory ?? stored.readOr(null);

export async function savePendingSwap(swap: PendingSwap): Promise<void> {
  inMemory = swap;
  await quietly('saving the pending swap', () => stored.write(swap));
}

/** Leaves the record of a later deposit alone. */
export async function clearPendingSwap(txHash: string): Promise<void> {
  if ((await loadPendingSwap())?.txHash !== txHash) return;
  inMemory = null;
  await quietly('clearing the pending swap', stored.remove);
}
