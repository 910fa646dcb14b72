/*
 * Compares an address's POL balance with the amount to send plus a reserve for the fee, and
 * rejects when it falls short.
 */
import { loadChain } from './loadChain';

/** 0.005 POL. */
export const DEFAULT_MIN_POL_RESERVE_WEI = 5_000_000_000_000_000n;

interface FeeCheck {
  address: string;
  rpcUrl?: string;
  valueWei?: bigint;
  minReserveWei?: bigint;
}

/** Rejects with "INSUFFICIENT_POL_FOR_GAS" when sending `valueWei` would leave too little for the fee. */
export async function assertSufficientPolForGas({
  address,
  rpcUrl,
  valueWei = 0n,
  minReserveWei = DEFAULT_MIN_POL_RESERVE_WEI,
}: FeeCheck): Promise<void> {
  const { createChainReader } = await loadChain();
  const balance = await createChainReader(rpcUrl).getPolBalance(address);
  // Sending 1 POL with the default reserve requires 1.005 POL. Exactly that much passes; one wei
  // less is refused.
  const required = valueWei + minReserveWei;
  if (balance < required) {
    // Amounts travel as text, because JSON cannot hold a bigint.
    throw Object.assign(new Error('INSUFFICIENT_POL_FOR_GAS'), {
      polBalance: String(balance),
      required: String(required),
    });
  }
}
