import { storedRecord } from '@/core/storage/storedRecord';
import { createStore } from '@/lib/createStore';
import { readId, readList } from '@/lib/read';

const MAX_STORED = 500;

const record = storedRecord('ads:hidden:v1', (json) =>
  Array.isArray(json) ? readList(json, readId) : undefined,
);

/** The ads that were hidden or reported on this phone, whoever was signed in. */
export const hiddenAds = createStore<ReadonlySet<string>>(new Set());

let reading: Promise<void> | undefined;

export function loadHiddenAds(): Promise<void> {
  reading ??= record.readOr([]).then((stored) => {
    // A new set without a new ad would draw the feed again.
    if (stored.length > 0) hiddenAds.update((ids) => new Set([...stored, ...ids]));
  });
  return reading;
}

export async function addHiddenAd(id: string) {
  await loadHiddenAds();
  hiddenAds.update((ids) => new Set([...ids, id]));
  record
    .update((stored = []) => [...stored.filter((other) => other !== id), id].slice(-MAX_STORED))
    .catch(() => {
      // It stays hidden until the app is closed.
    });
}
