/*
 * Waits for Skia to load before `./skiaScreens` is imported.
 */
import { loadSkia } from '@/platform/skia';

export async function loadSkiaModules() {
  await loadSkia();
  return import('./skiaScreens');
}
