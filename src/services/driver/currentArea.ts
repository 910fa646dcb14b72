/*
 * Asks for leave to read the coarse position, takes that position from the device, then asks the
 * server to name the place.
 */
import { mainApi } from '@/core/http/apiClient';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { LocationDeniedError } from '@/maps/places/LocationDeniedError';
import { ensurePermission } from '@/platform/ensurePermission';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';

const POSITION_TIMEOUT_MS = 15_000;
const PLACE_TIMEOUT_MS = 10_000;

export interface DriverArea {
  lat: number;
  lng: number;
  city?: string;
  countryCode?: string;
}

export class NoLocation extends LocationDeniedError {}

/** Roughly where the member is, and in which city. Without an answer about the place, it has no names. */
export async function currentArea(): Promise<DriverArea> {
  const status = await ensurePermission('coarseLocation');
  // The flag is true only for the status 'blocked'; another refusal passes false.
  if (!isAllowed(status)) throw new NoLocation(status === 'blocked');
  const { latitude: lat, longitude: lng } = await deviceLocation.current({ timeoutMs: POSITION_TIMEOUT_MS });
  // Two decimals go out, so 45.47506 is sent as 45.48, while the caller gets the full position. A
  // failed request becomes undefined, so the position still comes back.
  const place = await mainApi
    .get('geo/place', {
      params: { lat: lat.toFixed(2), lon: lng.toFixed(2) },
      timeoutMs: PLACE_TIMEOUT_MS,
    })
    .catch(() => undefined);
  const { city, countryCode } = readRecord(unwrapData(place));
  return { lat, lng, city: readText(city), countryCode: readText(countryCode) };
}
