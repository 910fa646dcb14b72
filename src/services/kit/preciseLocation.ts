import { LocationDeniedError } from '@/maps/places/LocationDeniedError';
import { ensurePermission } from '@/platform/ensurePermission';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';

const TIMEOUT_MS = 15_000;

export interface Point {
  lat: number;
  lng: number;
}

export class NoLocationPermission extends LocationDeniedError {}

/** Rejects without the permission, which is asked for at most once, and never without `ask`. */
export async function requirePreciseLocation(ask = true): Promise<void> {
  const status = ask ? await ensurePermission('location') : await permissions.check('location');
  if (!isAllowed(status)) throw new NoLocationPermission(status === 'blocked');
}

/**
 * Where the phone is, to a few metres. Never `ask` on each return to the app: the phone's own dialog ends in one too.
 */
export async function preciseLocation(ask = true): Promise<Point> {
  await requirePreciseLocation(ask);
  const { latitude, longitude } = await deviceLocation.current({
    highAccuracy: true,
    timeoutMs: TIMEOUT_MS,
    mayAsk: ask,
  });
  return { lat: latitude, lng: longitude };
}
