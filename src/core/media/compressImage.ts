/*
 * Re-encodes one picture as a JPEG, limiting only its width, and describes the result as picked
 * media. A failure is rethrown under one fixed message, with the original error as its cause.
 */
import type { PickedMedia } from '@/core/media/PickedMedia';
import { compression } from '@/platform/compression';

const MAX_WIDTH_PX = 1920;

export async function compressImage({ uri }: { uri: string }): Promise<PickedMedia> {
  try {
    const {
      uri: path,
      width,
      height,
    } = await compression.compressImage(uri, { maxWidth: MAX_WIDTH_PX, quality: 1 });
    // Whatever the source was, the compressed file is a JPEG.
    return { type: 'image/jpeg', path, width, height, mediaType: 'image', fileName: `image-${Date.now()}` };
  } catch (cause) {
    throw new Error('Error compressing image', { cause });
  }
}
