/*
 * Caches link previews in a single JSON record, which each save reads, changes and writes back
 * whole.
 */
import { parseJson, readRecord } from '@/lib/read';
import { storage } from '@/platform/storage';

import { constants } from './constants';
import { quietly, quietStorage } from './quietStorage';

const MAX_PREVIEWS = 200;

/** Link previews by their address, oldest first. */
export async function getPreviewLinksToStorage() {
  return readRecord(await quietStorage.getJson(constants.previewLink));
}

export async function setPreviewLinkToStorage<Preview extends { url: string }>(preview: Preview) {
  await quietly('saving a link preview', async () => {
    // Read straight from `storage`, so that a failure ends the save; `quietStorage` would answer
    // `null`, and the write would then replace all stored previews with this one.
    const stored = readRecord(parseJson(await storage.getItem(constants.previewLink)));
    // Taking out the old entry lets a repeated address move to the newest end. With 200 others
    // stored, the slice drops the first.
    const others = Object.entries(stored).filter(([url]) => url !== preview.url);
    const newest = [...others, [preview.url, preview] as const].slice(-MAX_PREVIEWS);
    await storage.setItem(constants.previewLink, JSON.stringify(Object.fromEntries(newest)));
  });
}
