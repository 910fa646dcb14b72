/*
 * Turns the phone's present position into address fields: it asks for the location permission,
 * reads a precise position, then has the server look the coordinates up. Each step waits for the
 * one before, so a refusal ends it before a position is read.
 */
import { createCodedApi } from '@/core/http/createCodedApi';
import { readTexts } from '@/lib/read';
import { LocationDeniedError } from '@/maps/places/LocationDeniedError';
import { ensurePermission } from '@/platform/ensurePermission';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';

import { checkoutService } from './checkoutService';

const POSITION_TIMEOUT_MS = 15_000;

export class LocationDenied extends LocationDeniedError {
  override name = 'LocationDenied';
}

const geoApi = createCodedApi({ ...checkoutService, root: 'geo/' });

const MEMBERS = ['line1', 'city', 'postcode', 'countryCode', 'state', 'province'] as const;

/** Any member may be empty. */
export type FoundAddress = Record<(typeof MEMBERS)[number], string>;

export async function addressFromGps(): Promise<FoundAddress> {
  const status = await ensurePermission('location');
  // The flag tells a permission that is 'blocked' from one that was merely not given.
  if (!isAllowed(status)) throw new LocationDenied(status === 'blocked');

  const { latitude, longitude } = await deviceLocation.current({
    highAccuracy: true,
    timeoutMs: POSITION_TIMEOUT_MS,
  });
  return geoApi.get('address', {
    params: { lat: latitude, lon: longitude },
    read: (answer) => readTexts(answer, MEMBERS),
  });
}
