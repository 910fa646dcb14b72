import { clamp } from 'es-toolkit';

import type { Language } from '@/i18n/languages';
import { MINUTE_MS } from '@/lib/durations';

import { formatDecimal } from './money/euros';

const STEP_M = 50;
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "350 m", "2.5 km", "13 km". */
export function formatDistance(km: number, language: Language): string {
  if (km < 1) return `${Math.max(STEP_M, Math.round((km * 1000) / STEP_M) * STEP_M)} m`;
  return km < 10 ? `${formatDecimal(km, 1, language)} km` : `${Math.round(km)} km`;
}

const hoursText = (minutes: number) => `${Math.floor(minutes / 60)} h ${twoDigits(minutes % 60)}`;
const durationText = (minutes: number) => (minutes < 60 ? `${minutes} min` : hoursText(minutes));

const wholeMinutes = (minutes: number) => clamp(Math.round(minutes), 1, Infinity);

/** "25 min", "1 h 15". */
export const formatEta = (minutes: number) => durationText(wholeMinutes(minutes));

/** "25–35 min", "55 min–1 h 05". */
export function formatEtaRange(minutes: number): string {
  const from = wholeMinutes(minutes);
  const to = from + 10;
  return to < 60 ? `${from}–${to} min` : `${durationText(from)}–${durationText(to)}`;
}

/** The time of day in so many minutes from `heardAt`, when they were named: "14:05". See `useHeardAt`. */
export function etaClock(minutes: number, heardAt: number): string {
  const arrival = new Date(heardAt + Math.max(0, minutes) * MINUTE_MS);
  return `${twoDigits(arrival.getHours())}:${twoDigits(arrival.getMinutes())}`;
}

/** What is left of the minutes that were named at `heardAt`, or nothing once they have passed without another answer. */
export function minutesLeft(minutes: number, heardAt: number, now: number): number | undefined {
  const passed = Math.floor((now - heardAt) / MINUTE_MS);
  if (passed < 1) return minutes;
  return minutes > passed ? minutes - passed : undefined;
}
