/*
 * Searches places by text alone, with neither position nor language, and keeps the entries that
 * have an id, a name and both coordinates.
 */
import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

export interface Place {
  id: string;
  name: string;
  address?: string;
  lat: number;
  lng: number;
}

function readPlace(value: unknown): Place | undefined {
  const sent = readRecord(value);
  const [id, name, lat, lng] = [
    readId(sent.id),
    readText(sent.name),
    readNumber(sent.lat),
    readNumber(sent.lng),
  ];
  // Coordinates are compared with undefined because 0 is a valid latitude and longitude, which a
  // plain truth test would drop.
  if (!id || !name || lat === undefined || lng === undefined) return undefined;
  return { id, name, lat, lng, address: readText(sent.address) };
}

/** @provisional */
export async function searchPlaces(q: string): Promise<Place[]> {
  return readList(
    readRecord(unwrapData(await mainApi.get('geo/places/search', { params: { q } }))).items,
    readPlace,
  );
}
