/*
 * Shortens dollar amounts for display, with a dash for a value that is unknown or not finite.
 */
import { formatNumber } from '@/core/format/formatNumber';

const MILLION = 1_000_000;

/** "$12.5", "$1.50K", "$2.00M". */
export function formatUsd(dollars: number | null): string {
  if (dollars === null || !Number.isFinite(dollars)) return '—';
  // Comes before the thousands, or two million would read "$2000.00K".
  if (dollars >= MILLION) return `$${(dollars / MILLION).toFixed(2)}M`;
  if (dollars >= 1000) return `$${(dollars / 1000).toFixed(2)}K`;
  return `$${formatNumber(dollars, 'en-US', 0, 2)}`;
}
