/*
 * Turns numbers into counted phrases from the stays texts, choosing between a singular text and a
 * plural one with the number filled in.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';

import type { StayProperty } from './StayProperty';
import { staysStrings } from './staysStrings';

/**
 * Only 1 takes the singular, so 0 reads as a plural.
 */
const countOf = (n: number, one: string, many: string) => (n === 1 ? one : fill(many, { n }));

/** "1 night", "3 nights", and how many a place takes in. */
export function useStayCounts() {
  const strings = usePack(staysStrings);
  return {
    nights: (n: number) => countOf(n, strings.oneNight, strings.nightsCount),
    minNights: (n: number) => countOf(n, strings.minNight, strings.minNights),
    // Joins four counts in a fixed order, guests first, with a dot between them.
    capacity: ({ maxGuests, bedrooms, beds, bathrooms }: StayProperty) =>
      [
        countOf(maxGuests, strings.oneGuest, strings.manyGuests),
        countOf(bedrooms, strings.oneBedroom, strings.manyBedrooms),
        countOf(beds, strings.oneBed, strings.manyBeds),
        countOf(bathrooms, strings.oneBathroom, strings.manyBathrooms),
      ].join(' · '),
  };
}
