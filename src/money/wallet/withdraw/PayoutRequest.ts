/*
 * Reads a withdrawal request out of the server's JSON, and supplies the status texts and token
 * symbols for showing it. Reading is lenient: only an entry without an id is dropped, and other
 * gaps are filled or left undefined.
 */
import { readId, readRecord, readText } from '@/lib/read';

/** The server's names of the payout tokens. They are addresses on another chain: nothing is ever sent to them. */
export const REAL_STABLE = {
  USDT: '0xdac17f958d2ee523a2206206994597c13d831ec7',
  USDC: '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48',
} as const;

export type PayoutStatus = 'PENDING' | 'REJECTED' | 'ACCEPTED';

export interface PayoutRequest {
  id: string;
  status: PayoutStatus;
  tokenAddress?: string;
  amount: string;
  toAddress?: string;
  /** Why it was refused. */
  reason?: string;
  txHash?: string;
  createdAt?: string;
}

/** The same in every language. */
export const PAYOUT_STATUS_TEXTS: Record<PayoutStatus, string> = {
  PENDING: 'In verifica',
  ACCEPTED: 'Completato',
  REJECTED: 'Rifiutato',
};

/**
 * The status may come as a number or a name. Whatever is not recognised, such as 1 or undefined,
 * counts as PENDING, so an unfamiliar status never appears as completed.
 */
function payoutStatusLabel(status: unknown): PayoutStatus {
  if (status === 2 || status === 'REJECTED') return 'REJECTED';
  return status === 3 || status === 'ACCEPTED' ? 'ACCEPTED' : 'PENDING';
}

/**
 * The names in REAL_STABLE are in lower case, while addresses often carry checksum capitals. Null
 * means another token or none.
 */
export const payoutTokenSymbol = (tokenAddress: string | undefined) =>
  (['USDT', 'USDC'] as const).find((symbol) => REAL_STABLE[symbol] === tokenAddress?.toLowerCase()) ?? null;

export function readPayoutRequest(value: unknown): PayoutRequest | undefined {
  const payout = readRecord(value);
  const id = readId(payout.id);
  if (!id) return undefined;
  return {
    id,
    status: payoutStatusLabel(payout.status),
    tokenAddress: readText(payout.tokenAddress),
    amount: readId(payout.amount) ?? '0',
    toAddress: readText(payout.toAddress),
    reason: readText(payout.reason),
    txHash: readText(payout.txHash),
    createdAt: readText(payout.createdAt),
  };
}
