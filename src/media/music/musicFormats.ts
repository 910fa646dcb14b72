/*
 * Writes counts and track lengths as short labels.
 */
import { formatDuration } from '@/core/format/formatDuration';
import { readNumber } from '@/lib/read';

function inUnits(count: number, unit: number): number {
  // One decimal below ten units: 1250 / 100 rounds to 13, which gives 1.3. From ten units up,
  // 15,500 / 1000 rounds to 16.
  return count < unit * 10 ? Math.round(count / (unit / 10)) / 10 : Math.round(count / unit);
}

/** "999", "1.3K", "16K", "2.5M". */
export function fmtCount(value: unknown): string {
  const count = readNumber(value) ?? 0;
  if (count >= 1_000_000) return `${inUnits(count, 1_000_000)}M`;
  return count >= 1000 ? `${inUnits(count, 1000)}K` : String(count);
}

export const fmtDuration = (seconds: number) => formatDuration(seconds * 1000);
