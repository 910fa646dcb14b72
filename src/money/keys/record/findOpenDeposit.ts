import { loadChain } from '@/money/keys/chain/loadChain';

import { clearPendingSwap, loadPendingSwap, savePendingSwap, type PendingSwap } from './pendingSwap';
import type { PhoneWallet } from './phoneWallet';

/** How long the nodes may take to tell each other of a deposit that one of them has accepted. */
const SPREADING_MS = 60_000;
/** No node brings back what it has forgotten for so long. */
const FORGOTTEN_MS = 24 * 60 * 60 * 1000;

const isSpreading = ({ ts, isInDoubt }: PendingSwap) => !isInDoubt && Date.now() - ts < SPREADING_MS;

/** A node that cannot be asked has not said no. */
const isOnChain = async ({ txHash }: PendingSwap) =>
  loadChain()
    .then(({ createChainReader }) => createChainReader().isKnown(txHash))
    .catch(() => true);

/**
 * The deposit that is still to be credited. One that never arrived or that the chain has dropped bars no other, but stays
 * on record behind its successor, should it be mined after all.
 */
export async function findOpenDeposit(wallet: PhoneWallet): Promise<PendingSwap | null> {
  const latest = await loadPendingSwap(wallet);
  for (let swap = latest; swap; swap = swap.replaces ?? null) {
    if (isSpreading(swap) || (await isOnChain(swap))) {
      if (swap !== latest) await savePendingSwap(wallet, swap);
      return swap;
    }
  }
  if (latest && Date.now() - latest.ts > FORGOTTEN_MS) await clearPendingSwap(wallet, latest.txHash);
  return null;
}
