/*
 * Writes a number of shares briefly: 2,500,000 becomes "2.50M", and a number that is not finite
 * becomes "0".
 */
import { formatNumber } from '@/core/format/formatNumber';

const MILLION = 1_000_000;

export function formatShares(shares: number): string {
  if (!Number.isFinite(shares)) return '0';
  if (shares >= MILLION) return `${(shares / MILLION).toFixed(2)}M`;
  // Decimals are dropped from 1,000 shares on.
  return formatNumber(shares, 'en-US', 0, shares >= 1000 ? 0 : 2);
}
