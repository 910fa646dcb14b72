/*
 * Formats a remaining time as days, then hours, minutes and seconds in two digits.
 */
import { splitTime } from '@/lib/splitTime';

/** "3d 04:05:06" */
export function countdownText(leftMs: number): string {
  const { d, h, m, s } = splitTime(leftMs);
  return `${d}d ${[h, m, s].map((part) => String(part).padStart(2, '0')).join(':')}`;
}
