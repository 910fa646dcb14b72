import { readOneOf } from '@/lib/read';

/** A taxi runs on its meter. "NCC" is a licensed car with a driver, "PRIVATE" one without a licence for hire. */
export const RIDE_TYPES = ['TAXI', 'NCC', 'PRIVATE'] as const;

export type RideType = (typeof RIDE_TYPES)[number];

export const parseRideType = (value: unknown): RideType | undefined =>
  readOneOf(typeof value === 'string' ? value.trim().toUpperCase() : value, RIDE_TYPES);

/** What a service that knows more types than the app is read as. */
export const readRideType = (value: unknown): RideType => parseRideType(value) ?? 'NCC';
