import { mainApi } from '@/core/http/apiClient';
import { readRecord, readTexts, unwrapData } from '@/lib/read';
import { distanceKm } from '@/maps/nearby/distanceKm';
import { NoLocationPermission, type Point, preciseLocation } from '@/services/kit/preciseLocation';

const LOOK_UP_TIMEOUT_MS = 10_000;
/** No position is exact, and another one needs another price. */
const MOVED_KM = 0.1;

/** A place to deliver to, or to collect from. Kept on the phone under these names. */
export interface FoodAddress {
  line: string;
  city: string;
  lat: number;
  lng: number;
  /** For the courier. */
  notes?: string;
  /** Where the phone was: the member may have moved on. */
  isPosition?: true;
}

/** An address that cannot be looked up stays empty. */
async function addressAt({ lat, lng }: Point): Promise<FoodAddress> {
  const answer = await mainApi
    .get('geo/address', { params: { lat, lon: lng }, timeoutMs: LOOK_UP_TIMEOUT_MS })
    .catch(() => undefined);
  const { line1, city } = readTexts(readRecord(unwrapData(answer)), ['line1', 'city']);
  return { line: line1, city, lat, lng, isPosition: true };
}

/** Where the phone is. Without a position it rejects. */
export const currentFoodAddress = async () => addressAt(await preciseLocation());

/** Where the phone is by now, or the same again while it is still there. With `ask` it asks for the permission, and rejects without. */
export async function followPhone(last: FoodAddress, ask = false): Promise<FoodAddress> {
  const now = await preciseLocation(ask).catch((error: unknown) => {
    if (ask && error instanceof NoLocationPermission) throw error;
    return last;
  });
  return distanceKm(last, now) > MOVED_KM ? addressAt(now) : last;
}
