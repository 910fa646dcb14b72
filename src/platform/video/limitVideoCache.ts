import { setVideoCacheSizeAsync } from 'expo-video';

import { storage } from '@/platform/storage';

const CACHE_BYTES = 64 * 1024 * 1024;
const LIMIT_KEY = 'video.cacheBytes';

/**
 * Call it before the first film. The library makes the cache anew for another size, and a film that begins meanwhile
 * fails. It keeps the size between runs, so once is enough.
 */
export async function limitVideoCache(): Promise<void> {
  if ((await storage.getItem(LIMIT_KEY)) === String(CACHE_BYTES)) return;
  await setVideoCacheSizeAsync(CACHE_BYTES);
  await storage.setItem(LIMIT_KEY, String(CACHE_BYTES));
}
