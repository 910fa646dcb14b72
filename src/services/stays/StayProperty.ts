/*
 * Turns a server's answer about a place to stay into a `StayProperty`, field by field, so that the
 * rest of the app can rely on its shape. The same record serves guests and hosts. `placeOf` writes
 * the place as one line and leaves out the parts that are empty.
 */
import { compact } from 'es-toolkit';

import { readId, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

/** A place to stay. Guests get it without what only its host needs. */
export interface StayProperty {
  id: string;
  name: string;
  type: string;
  city: string;
  region: string;
  countryCode: string;
  /** The first is the cover. */
  photos: string[];
  pricePerNightEur: number;
  cleaningFeeEur: number;
  maxGuests: number;
  bedrooms: number;
  beds: number;
  bathrooms: number;
  minNights: number;
  checkInFrom: string;
  checkOutUntil: string;
  registrationCode: string;
  description: string;
  houseRules: string;
  amenities: string[];
  address: string;
  postalCode: string;
  timezone: string;
  /**
   * Optional, unlike the other numbers: a coordinate that cannot be read stays undefined, so check
   * both before using them as a position.
   */
  lat?: number;
  lng?: number;
  /** "PENDING", "APPROVED", "REJECTED" or "SUSPENDED". */
  status: string;
  rejectReason: string;
  /** The kinds of documents that the server holds for it. */
  documents: string[];
}

/**
 * Keeps just the `kind` of each document and drops its other fields.
 */
export const readDocumentKinds = (value: unknown) =>
  readList(value, (document) => readText(readRecord(document).kind));

export function readStayProperty(value: unknown): StayProperty | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  // A place without an id is no place at all, whatever else could be read.
  if (!id) return undefined;
  const numbers = readNumbers(raw, [
    'pricePerNightEur',
    'cleaningFeeEur',
    'maxGuests',
    'bedrooms',
    'beds',
    'bathrooms',
    'minNights',
  ]);
  // The order matters: `maxGuests` and `minNights` come after `...numbers` to replace the values
  // as read. A 0 for either becomes 1, while 4 stays 4.
  return {
    id,
    ...readTexts(raw, ['name', 'type', 'city', 'region', 'countryCode', 'address', 'postalCode', 'timezone']),
    ...readTexts(raw, ['checkInFrom', 'checkOutUntil', 'registrationCode', 'description', 'houseRules']),
    ...readTexts(raw, ['status', 'rejectReason']),
    ...numbers,
    maxGuests: Math.max(1, numbers.maxGuests),
    minNights: Math.max(1, numbers.minNights),
    photos: readList(raw.photos, readText),
    amenities: readList(raw.amenities, readText),
    documents: readDocumentKinds(raw.documents),
    lat: readNumber(raw.lat),
    lng: readNumber(raw.lng),
  };
}

/** "Como, Lombardy, IT" */
export const placeOf = ({
  city,
  region,
  countryCode,
}: Pick<StayProperty, 'city' | 'region' | 'countryCode'>) => compact([city, region, countryCode]).join(', ');
