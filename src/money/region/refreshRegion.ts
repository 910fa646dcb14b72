import { once } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { quietStorage } from '@/core/storage/quietStorage';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { isWithin } from '@/lib/isWithin';
import { unwrapData } from '@/lib/read';
import { isAllowed } from '@/platform/isAllowed';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';

import { readRegion, type RegionRecord } from './RegionRecord';
import { deviceCountry, getRegion, regionOfDevice, regionStore } from './regionStore';

const STORAGE_KEY = 'region:v1';
const POSITION_TRUSTED_MS = 12 * 60 * 60_000;
const ANSWER_FRESH_MS = 5 * 60_000;
const TIMEOUT_MS = 10_000;

/** Brings back the region of the last time, which holds until the server is asked. */
export const restoreRegion = once(async () => {
  const stored = readRegion(await quietStorage.getJson(STORAGE_KEY));
  if (stored) regionStore.set(stored);
});

let publishedAt = 0;

function publish(record: RegionRecord) {
  publishedAt = Date.now();
  regionStore.set(record);
  void quietStorage.setJson(STORAGE_KEY, record);
}

async function readPosition(prompt: boolean) {
  try {
    const held = await permissions.check('coarseLocation');
    const status = held === 'denied' && prompt ? await permissions.request('coarseLocation') : held;
    return isAllowed(status)
      ? await deviceLocation.current({ timeoutMs: TIMEOUT_MS, mayAsk: prompt })
      : undefined;
  } catch {
    // The server can decide from the country alone.
    return undefined;
  }
}

const askServer = createSharedRequest(async (prompt: boolean) => {
  const position = await readPosition(prompt);
  const params = { lat: position?.latitude, lon: position?.longitude, country: deviceCountry() };
  try {
    const decided = readRegion(
      unwrapData(await mainApi.get('geo/region', { params, timeoutMs: TIMEOUT_MS })),
    );
    if (decided) publish({ ...decided, updatedAt: Date.now() });
  } catch {
    publish(regionOfDevice());
  }
});

/** Never rejects. `prompt` may ask for the location permission; `force` distrusts a recent position. */
export async function refreshRegion({ force = false, prompt = false } = {}): Promise<RegionRecord> {
  await restoreRegion();
  const { source, updatedAt } = getRegion();
  const isTrusted = source === 'location' && isWithin(updatedAt, POSITION_TRUSTED_MS);
  if (force || !isTrusted) await askServer(prompt);
  return getRegion();
}

/** For what mounts: every price does, so a scrolling grid would otherwise keep asking. A prompt always goes ahead. */
export async function refreshStaleRegion(prompt: boolean) {
  if (prompt || !isWithin(publishedAt, ANSWER_FRESH_MS)) await refreshRegion({ prompt });
}
