import type { SaleEvent } from './SaleEvent';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

/** Never negative. An end that is no date counts as past. */
export function remaining(end: string | number, now = Date.now()) {
  const ms = Math.max(0, new Date(end).getTime() - now) || 0;
  return {
    d: Math.floor(ms / DAY_MS),
    h: Math.floor((ms % DAY_MS) / HOUR_MS),
    m: Math.floor((ms % HOUR_MS) / MINUTE_MS),
    ms,
  };
}

/** The special days that have not ended, the one that is running, and the time left of it or else of the sale. */
export function saleClock({ specialDays, endsAt }: Pick<SaleEvent, 'specialDays' | 'endsAt'>, now: number) {
  const days = specialDays.filter((day) => Date.parse(day.endsAt) >= now);
  const today = days.find((day) => Date.parse(day.startsAt) <= now);
  return { days, today, left: remaining(today?.endsAt ?? endsAt, now) };
}
