/*
 * Compares two amounts as a percentage, rounded to two decimals, and tells the direction.
 */
import type { Amount } from '@/core/format/money/amounts';

export interface PercentageChange {
  change: number;
  isUp: boolean;
}

export function getPercentageChange(current: Amount, previous: Amount): PercentageChange {
  const now = Number(current);
  const before = Number(previous);
  // Nothing can be divided by 0, so a start from 0 counts as 100, or as 0 when nothing changed.
  if (before === 0) return { change: now === 0 ? 0 : 100, isUp: now !== 0 };

  // The absolute value keeps the sign right for negative starts: from -10 to -5 is +50.
  const change = Number((((now - before) / Math.abs(before)) * 100).toFixed(2));
  return { change, isUp: change > 0 };
}
