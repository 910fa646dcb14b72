import { DAY_MS, MINUTE_MS } from '@/lib/durations';
import { splitTime } from '@/lib/splitTime';

const MARCH = 2;
const OCTOBER = 9;

/** When the clocks of Europe change in that month. */
function lastSundayAt1Utc(year: number, month: number) {
  const lastDay = new Date(Date.UTC(year, month + 1, 0));
  return Date.UTC(year, month, lastDay.getUTCDate() - lastDay.getUTCDay(), 1);
}

/** How far Rome is ahead of UTC. Worked out by rule, so that it needs no table of time zones. */
export function romeOffsetMinutes(at: number): number {
  const year = new Date(at).getUTCFullYear();
  const isSummer = at >= lastSundayAt1Utc(year, MARCH) && at < lastSundayAt1Utc(year, OCTOBER);
  return isSummer ? 120 : 60;
}

const romeOffsetMs = (at: number) => romeOffsetMinutes(at) * MINUTE_MS;

/** The game's day ends at midnight in Rome. */
export function msUntilRomeMidnight(at: number): number {
  const nextDay = (Math.floor((at + romeOffsetMs(at)) / DAY_MS) + 1) * DAY_MS;
  // The clocks may change before it.
  const midnight = nextDay - romeOffsetMs(nextDay - romeOffsetMs(at));
  return Math.max(0, midnight - at);
}

/** "10:00:00" */
export function formatCountdown(ms: number): string {
  const { d, h, m, s } = splitTime(ms);
  return [24 * d + h, m, s].map((part) => String(part).padStart(2, '0')).join(':');
}
