import { serverNow } from '@/core/http/serverClock';
import { DAY_MS } from '@/lib/durations';

export const WEEK_OPTIONS = [1, 2, 4, 12];

/** In whole cents, halves upward. The inner rounding drops the binary noise that would turn a half down. */
export const totalFor = (weeklyPrice: number, weeks: number) =>
  Math.round(Number((weeklyPrice * weeks * 100).toFixed(6))) / 100;

export const daysLeft = (until: string, now = serverNow()) =>
  Math.max(0, Math.ceil((Date.parse(until) - now) / DAY_MS));
