/*
 * Turns counts and times in milliseconds into the translated labels of the live location.
 */
import dayjs from 'dayjs';

import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';

import type { liveStrings } from './liveStrings';

/** How often what shows a time that passes is drawn again. */
export const TICK_MS = 15_000;

type Strings = StringsOf<typeof liveStrings>;

export function sharingLabel(n: number, strings: Strings): string {
  if (n === 0) return strings.llvNobody;
  return n === 1 ? strings.llvOneSharing : fill(strings.llvPeopleSharing, { n });
}

export function remainingLabel(ms: number, strings: Strings): string {
  // Rounds up and never goes below 1: 20 seconds left read as 1 minute, and 61 minutes as 1 hour
  // and 1 minute.
  const minutes = Math.max(1, Math.ceil(ms / MINUTE_MS));
  return minutes < 60
    ? fill(strings.llvMinutes, { n: minutes })
    : fill(strings.llvHours, { h: Math.floor(minutes / 60), m: minutes % 60 });
}

export function updatedLabel(at: number | undefined, now: number, strings: Strings): string {
  if (!at) return strings.llvWaiting;
  const age = now - at;
  // A position dated slightly ahead of `now` gives a negative age and also counts as just updated.
  if (age < MINUTE_MS) return strings.llvUpdatedNow;
  // Rounds down, unlike the time left: 119 seconds are 1 minute ago. From one hour on, the time of
  // day stands instead.
  return age < HOUR_MS
    ? fill(strings.llvUpdatedMin, { n: Math.floor(age / MINUTE_MS) })
    : fill(strings.llvUpdatedAt, { time: dayjs(at).format('HH:mm') });
}
