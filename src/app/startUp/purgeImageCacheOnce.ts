/*
 * Clears both image caches once; a stored flag, set even when a clear rejects, stops later runs.
 */
import { Image } from 'expo-image';

import { storage } from '@/platform/storage';

const DONE_KEY = '@corvanta/image-cache-cleared-v1';

export async function purgeImageCacheOnce() {
  if (await storage.getItem(DONE_KEY)) return;
  await Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache()]);
  await storage.setItem(DONE_KEY, '1');
}
