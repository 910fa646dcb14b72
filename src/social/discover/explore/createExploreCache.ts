/*
 * Keeps the explore list in memory with a copy on the device, and fetches a new one when it is
 * stale or a caller forces it. Each call of `createExploreCache` has its own memory, but all of
 * them share one storage key. A fetch replaces the list only if it brought items and nothing was
 * forgotten meanwhile.
 */
import { Image } from 'expo-image';

import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { readList } from '@/lib/read';
import { sameId, type Id } from '@/lib/sameId';

import { pictureOf, readExploreItem, type ExploreItem } from './ExploreItem';
import { fetchExploreItems } from './fetchExploreItems';

const STORAGE_KEY = 'explore_grid_cache_v1';
const FRESH_FOR_MS = 5 * 60_000;
const WARMED_COUNT = 12;

function warmThumbs(items: ExploreItem[]) {
  const pictures = items.slice(0, WARMED_COUNT).flatMap((item) => pictureOf(item) ?? []);
  if (pictures.length > 0) void quietly('warming the explore pictures', () => Image.prefetch(pictures));
}

/** The last good list of the explore grid, in memory and in device storage. */
export function createExploreCache() {
  let items: ExploreItem[] | undefined;
  let filledAt = 0;
  let timesForgotten = 0;
  let storageRead: Promise<void> | undefined;

  function keep(next: ExploreItem[]) {
    items = next;
    void quietStorage.setJson(STORAGE_KEY, next);
  }

  async function readStorage() {
    const stored = await quietStorage.getJson(STORAGE_KEY);
    // The network may have answered first.
    if (!Array.isArray(stored) || items?.length) return;
    // `filledAt` stays 0, so a list from storage can be shown at once but still counts as stale,
    // and the next prefetch asks the server.
    items = readList(stored, readExploreItem);
    warmThumbs(items);
  }

  const refill = createSharedRequest(async () => {
    // Compared again after the wait: if `forgetExplore` ran in between, the counter has moved on
    // and the answer, made for the earlier state, is thrown away.
    const timesBefore = timesForgotten;
    const fresh = await fetchExploreItems();
    if (fresh.length === 0 || timesForgotten !== timesBefore) return items ?? [];
    keep(fresh);
    filledAt = Date.now();
    warmThumbs(fresh);
    return fresh;
  });

  return {
    getCachedExplore: () => items,

    loadPersistedExplore: async () => {
      // The promise is kept, so storage is read at most once per cache, however many callers wait
      // for it.
      if (!items?.length) await (storageRead ??= readStorage());
      return items;
    },

    prefetchExplore: async (force = false) =>
      !force && items?.length && Date.now() - filledAt < FRESH_FOR_MS ? items : refill(),

    removeFromExplore: (postId: Id) => {
      // Nothing is written unless the post is in the list. A removal leaves `filledAt` alone, so
      // it doesn't make the list any fresher.
      if (items?.some(({ id }) => sameId(id, postId))) keep(items.filter(({ id }) => !sameId(id, postId)));
    },
    /** Also drops the answer that is under way. */
    forgetExplore: () => {
      items = undefined;
      filledAt = 0;
      timesForgotten += 1;
      void quietStorage.remove(STORAGE_KEY);
    },
  };
}
