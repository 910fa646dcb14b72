import { round } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import type { PostLocation } from '@/core/upload/postCreateBody';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';

import { LocationDeniedError } from './LocationDeniedError';

const POSITION_TIMEOUT_MS = 15_000;
const NAME_TIMEOUT_MS = 10_000;

/** Roughly where the member is. It asks for that permission alone, and never without `ask`. */
export async function coarsePosition(ask = true) {
  const status = await (ask ? permissions.request('coarseLocation') : permissions.check('coarseLocation'));
  if (!isAllowed(status)) throw new LocationDeniedError(status === 'blocked');
  return deviceLocation.current({ timeoutMs: POSITION_TIMEOUT_MS, mayAsk: ask });
}

/** Where the member is, to about a kilometre. */
export async function getPostLocation(): Promise<PostLocation> {
  const { latitude, longitude } = await coarsePosition();
  const [lat, lnt] = [round(latitude, 2), round(longitude, 2)];
  // Without a name the coordinates stand in.
  const answer = await mainApi
    .get('geo/place', { params: { lat, lon: lnt }, timeoutMs: NAME_TIMEOUT_MS })
    .catch(() => undefined);
  const { address, country } = readRecord(unwrapData(answer));
  return {
    address: readText(address) ?? `${lat.toFixed(2)}, ${lnt.toFixed(2)}`,
    country: readText(country),
    lat,
    lnt,
  };
}
