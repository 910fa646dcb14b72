/*
 * Holds the transfer limits of each token and finds which bound an amount breaks. The single
 * limit, the day's remainder and the balance are compared, and only the tightest counts, both for
 * the most that can be sent and for the warning.
 */
import type Big from 'big.js';

/** In whole tokens. The server enforces them, and its answers carry the true figures. */
export const TRANSFER_LIMITS = {
  vCVQ: { dailyMax: 10_000, singleTxMax: 1000 },
  CVQ: { dailyMax: 10_000, singleTxMax: 1000 },
  USDC: { dailyMax: 5000, singleTxMax: 500 },
  rAVUD: { dailyMax: 5000, singleTxMax: 500 },
};

export type TransferToken = keyof typeof TRANSFER_LIMITS;

export interface TransferMeter {
  token: TransferToken;
  dailyMax: number;
  usedToday: number;
  remaining: number;
}

/**
 * Assumes an unused day: for USDC, 5,000 remaining of 5,000.
 */
export function getInitialMeter(token: TransferToken): TransferMeter {
  const { dailyMax } = TRANSFER_LIMITS[token];
  return { token, dailyMax, usedToday: 0, remaining: dailyMax };
}

/** An unknown balance is left to the server. */
function tightestBound(meter: TransferMeter, balance: number | undefined) {
  // With 1,000 vCVQ per transfer, 10 remaining and a balance of 4,500, `overDailyLimit` wins with
  // 10. On a tie the earlier entry stays, as the comparison is strict.
  const bounds = [
    { name: 'overSingleLimit', max: TRANSFER_LIMITS[meter.token].singleTxMax },
    { name: 'overDailyLimit', max: meter.remaining },
    { name: 'overBalance', max: balance ?? Infinity },
  ] as const;
  return bounds.reduce((tightest, bound) => (bound.max < tightest.max ? bound : tightest));
}

/**
 * A negative remainder or balance counts as 0.
 */
export const mostSendable = (meter: TransferMeter, balance: number | undefined) =>
  Math.max(0, tightestBound(meter, balance).max);

/**
 * An amount equal to the bound passes. The bound is never `Infinity`, which Big could not parse,
 * because the single limit is finite.
 */
export function exceededBound(amount: Big, meter: TransferMeter, balance: number | undefined) {
  const bound = tightestBound(meter, balance);
  return amount.gt(bound.max) ? bound : undefined;
}
