/*
 * Holds the pure rules for pay-ins: the form of a hash, the accepted amount and the wording of the
 * time left.
 */
import { fill } from '@/i18n/fill';
import { parsePrice } from '@/lib/amount';
import { MINUTE_MS } from '@/lib/durations';
import type { BalanceStrings } from '@/money/balance/balanceStrings';
import type { PayInConfig } from '@/money/balance/client/WalletOffline';

/**
 * Anchored at both ends, so even a space around the hash makes it fail.
 */
export const isTxHash = (text: string) => /^0x[\da-fA-F]{64}$/.test(text);

/** The typed amount, when it is clear and lies within the bounds. */
export function topUpAmount(typed: string, { minAmount, maxAmount }: PayInConfig): number | undefined {
  const amount = parsePrice(typed);
  // Both bounds are themselves accepted.
  return amount?.gte(minAmount) && amount.lte(maxAmount) ? amount.toNumber() : undefined;
}

export function timeLeft(expiresAt: string, nowMs: number, s: BalanceStrings): string {
  const leftMs = Date.parse(expiresAt) - nowMs;
  // The negated comparison also catches NaN, so an unreadable date counts as expired.
  if (!(leftMs > 0)) return s.walletExpired;
  // Rounds down: 59 seconds give 0 minutes.
  const minutes = Math.floor(leftMs / MINUTE_MS);
  return fill(s.walletTimeLeft, { h: Math.floor(minutes / 60), m: minutes % 60 });
}
