import { DAY_MS } from '@/lib/durations';

const YEAR_FIRST = /^(\d{4})-(\d{1,2})-(\d{1,2})$/;
const DAY_FIRST = /^(\d{1,2})[/.](\d{1,2})[/.](\d{4})$/;
const FIRST_FOUR_DIGIT_YEAR = 100;

/** A typed day, "2025-3-7", "07/03/2025" or "7.3.2025", as its midnight in UTC. */
export function parseDay(typed = ''): number | undefined {
  const text = typed.trim();
  const [year, month, day] = (
    YEAR_FIRST.exec(text)?.slice(1) ??
    DAY_FIRST.exec(text)?.slice(1).reverse() ??
    []
  ).map(Number);
  if (year === undefined || month === undefined || day === undefined || year < FIRST_FOUR_DIGIT_YEAR)
    return undefined;
  const midnight = Date.UTC(year, month - 1, day);
  const isReal = new Date(midnight).getUTCMonth() === month - 1 && day > 0;
  return isReal ? midnight : undefined;
}

/** "2025-03-07", or empty for what is no day. */
export function toIsoDay(typed: string | undefined): string {
  const midnight = parseDay(typed);
  return midnight === undefined ? '' : new Date(midnight).toISOString().slice(0, 10);
}

/** From the phone's own day to a date, which may come as a timestamp. */
export function daysToExpiry(date: string | undefined, now = Date.now()): number | undefined {
  const day = parseDay(date?.replace(/^(\d{4}-\d{2}-\d{2})T.*$/, '$1'));
  if (day === undefined) return undefined;
  const today = new Date(now);
  return Math.round((day - Date.UTC(today.getFullYear(), today.getMonth(), today.getDate())) / DAY_MS);
}

/** The most urgent first. */
const STATES = ['expired', 'soon7', 'soon30', 'ok'] as const;

export type ExpiryState = (typeof STATES)[number];

/** A document still holds on the day on which it expires. */
export function expiryStatus(date: string | undefined, now?: number): ExpiryState | undefined {
  const days = daysToExpiry(date, now);
  if (days === undefined) return undefined;
  if (days < 0) return 'expired';
  if (days <= 7) return 'soon7';
  return days <= 30 ? 'soon30' : 'ok';
}

export function worstExpiry(dates: readonly (string | undefined)[], now?: number): ExpiryState | undefined {
  const states = dates.map((date) => expiryStatus(date, now));
  return STATES.find((state) => states.includes(state));
}

/** Through its whole last day. A day that the last month lacks runs into the next one. */
export function isRecordTooOld(issuedAt: number, months: number, now = Date.now()): boolean {
  const end = new Date(issuedAt + DAY_MS - 1000);
  end.setUTCMonth(end.getUTCMonth() + months);
  return end.getTime() < now;
}

/** A certificate dated tomorrow is accepted, whatever the time zone. */
export const isInFuture = (issuedAt: number, now = Date.now()) => issuedAt > now + DAY_MS;
