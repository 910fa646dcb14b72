import { mainApi } from '@/core/http/apiClient';
import { readTexts } from '@/lib/read';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';

import { checkoutRequest, unwrap } from './checkoutRequest';

const POSITION_TIMEOUT_MS = 15_000;

export class LocationDenied extends Error {
  override name = 'LocationDenied';
  /** Only the system's settings can allow it again. */
  readonly blocked: boolean;

  constructor(blocked: boolean) {
    super(blocked ? 'LOCATION_BLOCKED' : 'LOCATION_DENIED');
    this.blocked = blocked;
  }
}

const MEMBERS = ['line1', 'city', 'postcode', 'countryCode', 'state', 'province'] as const;

/** Any member may be empty. */
export type FoundAddress = Record<(typeof MEMBERS)[number], string>;

export async function addressFromGps(): Promise<FoundAddress> {
  const known = await permissions.check('location');
  const status = known === 'denied' ? await permissions.request('location') : known;
  if (!isAllowed(status)) throw new LocationDenied(status === 'blocked');

  const { latitude, longitude } = await deviceLocation.current({
    highAccuracy: true,
    timeoutMs: POSITION_TIMEOUT_MS,
  });
  const answer = await checkoutRequest((options) =>
    mainApi.get('geo/address', { ...options, params: { lat: latitude, lon: longitude } }),
  );
  return readTexts(unwrap(answer), MEMBERS);
}
