import { chunk, range } from 'es-toolkit';

import { DAY_MS } from '@/lib/durations';

/** Days are written "2026-03-14" and count in UTC, so that guest and host mean the same nights. */
export interface StayRange {
  checkIn: string;
  /** Its own night stays free. */
  checkOut: string;
}

/** What a guest has chosen so far. */
export interface StaySelection {
  checkIn: string | null;
  checkOut: string | null;
}

export const NO_DAYS: StaySelection = { checkIn: null, checkOut: null };

export const toDay = (ms: number) => new Date(ms).toISOString().slice(0, 10);

const toMs = (day: string) => Date.parse(`${day}T00:00:00Z`);

export const addDays = (day: string, days: number) => toDay(toMs(day) + days * DAY_MS);

export const nightsBetween = (from: string, to: string) => Math.round((toMs(to) - toMs(from)) / DAY_MS);

/** The month's weeks from Monday on. Cells of other months are empty. */
export function monthGrid(year: number, month: number): (string | null)[][] {
  const first = Date.UTC(year, month, 1);
  const leading = (new Date(first).getUTCDay() + 6) % 7;
  const length = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  const cells = Math.ceil((leading + length) / 7) * 7;
  return chunk(
    range(cells).map((cell) => {
      const date = cell - leading;
      return date >= 0 && date < length ? toDay(first + date * DAY_MS) : null;
    }),
    7,
  );
}

/** Somebody sleeps there in the night that begins on the day. */
export const isNightTaken = (day: string, taken: readonly StayRange[]) =>
  taken.some(({ checkIn, checkOut }) => checkIn <= day && day < checkOut);

/** The next tap is for the day of leaving. */
export const isCheckOutNext = ({ checkIn, checkOut }: StaySelection, day: string) =>
  checkIn !== null && checkOut === null && day > checkIn;

/** What is chosen after a tap. A stay across a taken night begins anew. */
export function pickDay(day: string, chosen: StaySelection, taken: readonly StayRange[]): StaySelection {
  const { checkIn } = chosen;
  if (checkIn !== null && isCheckOutNext(chosen, day)) {
    const nights = range(nightsBetween(checkIn, day)).map((night) => addDays(checkIn, night));
    if (!nights.some((night) => isNightTaken(night, taken))) return { checkIn, checkOut: day };
  }
  return isNightTaken(day, taken) ? NO_DAYS : { checkIn: day, checkOut: null };
}
