import { readId, readNumber, readRecord, readText } from '@/lib/read';

/** A place as whoever opens it knows it. A position that a member sent has no id. */
export interface Venue {
  /** Only a place that the service has stored has one. */
  id?: string;
  name?: string;
  address?: string;
  /** The provider's word, such as "fast_food". */
  category?: string;
  city?: string;
  countryCode?: string;
  lat?: number;
  lng?: number;
}

export interface Place extends Venue {
  /** Its key at the provider of the map data. Nearby places and search results have one. */
  providerId?: string;
  name: string;
  lat: number;
  lng: number;
  /** From the position that was asked about. */
  distanceM?: number;
  postsCount?: number;
}

export type StoredPlace = Place & { id: string };

export function readVenue(value: unknown): Venue {
  const sent = readRecord(value);
  return {
    id: readId(sent.id),
    name: readText(sent.name),
    address: readText(sent.address),
    category: readText(sent.category),
    city: readText(sent.city),
    countryCode: readText(sent.countryCode),
    lat: readNumber(sent.lat),
    lng: readNumber(sent.lng),
  };
}

/** Nothing without coordinates, since such a place can't be shown or chosen. */
export function readPlace(value: unknown): Place | undefined {
  const { lat, lng, name = '', ...venue } = readVenue(value);
  if (lat === undefined || lng === undefined) return undefined;
  const { providerId, distanceM, postsCount } = readRecord(value);
  return {
    ...venue,
    name,
    lat,
    lng,
    providerId: readId(providerId),
    distanceM: readNumber(distanceM),
    postsCount: readNumber(postsCount),
  };
}

export function readStoredPlace(value: unknown): StoredPlace | undefined {
  const place = readPlace(value);
  return place?.id ? { ...place, id: place.id } : undefined;
}
