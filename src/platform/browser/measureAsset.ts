/*
 * Completes a picked file with its kind and pixel size, and a video's length, by loading it into a
 * media element.
 */
import { frameSizeOf, loadImage, loadVideo } from '@/platform/browser/mediaElements';
import type { PickedAsset, PickedFile } from '@/platform/pickers';

export async function measureAsset(file: PickedFile): Promise<PickedAsset> {
  if (file.mimeType.startsWith('video/')) {
    const video = await loadVideo(file.uri);
    // `duration` is in seconds: 2.5004 becomes 2500.
    return { ...file, kind: 'video', ...frameSizeOf(video), durationMs: Math.round(video.duration * 1000) };
  }
  const { width, height } = await loadImage(file.uri);
  return { ...file, kind: 'photo', width, height };
}
