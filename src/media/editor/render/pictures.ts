/*
 * Turns picture sources into Skia images, and drawings into base64 text. A preview is shrunk by
 * the compressor first and then takes the same decoding path as a full picture. For output, the
 * caller hands in a drawing callback, which gets the canvas of a surface that lives only for that
 * one call. A picture that cannot be read, or a surface that cannot be made, ends in a thrown
 * error, so callers need no null checks.
 */
import { ImageFormat, type SkCanvas, Skia, type SkImage } from '@shopify/react-native-skia';

import { readPicture } from '@/core/media/readPicture';
import { type Size, compression } from '@/platform/compression';

export const sizeOfPicture = (picture: SkImage): Size => ({
  width: picture.width(),
  height: picture.height(),
});

export async function decodePicture(source: string): Promise<SkImage> {
  // Skia answers null for bytes that it cannot decode.
  const picture = Skia.Image.MakeImageFromEncoded(Skia.Data.fromBytes(await readPicture(source)));
  if (!picture) throw new Error('filter: immagine non leggibile');
  return picture;
}

/** A copy for the screen: decoding a whole camera photo for every canvas would exhaust the memory. */
export async function decodePreview(source: string, maxSide: number): Promise<SkImage> {
  const { uri } = await compression.compressImage(source, { maxWidth: maxSide, maxHeight: maxSide });
  return decodePicture(uri);
}

/**
 * Fills the whole target without keeping the ratio: an 800 by 400 picture on a 400 by 400 target
 * loses half its width and none of its height.
 */
export function drawStretched(
  canvas: SkCanvas,
  picture: SkImage,
  { width, height }: Size,
  paint = Skia.Paint(),
): void {
  canvas.drawImageRect(
    picture,
    Skia.XYWHRect(0, 0, picture.width(), picture.height()),
    Skia.XYWHRect(0, 0, width, height),
    paint,
  );
}

/** Draws off screen, on the GPU where it can, and answers the encoded picture in base64. */
export function drawToBase64(
  { width, height }: Size,
  encoding: { type: 'jpg' | 'png'; quality: number },
  draw: (canvas: SkCanvas) => void,
  errorPrefix = 'filter',
): string {
  const surface = Skia.Surface.MakeOffscreen(width, height) ?? Skia.Surface.Make(width, height);
  if (!surface) throw new Error(`${errorPrefix}: superficie non disponibile`);
  try {
    draw(surface.getCanvas());
    // Submits the pending drawing before the snapshot is taken.
    surface.flush();
    const snapshot = surface.makeImageSnapshot();
    const base64 = snapshot.encodeToBase64(
      encoding.type === 'jpg' ? ImageFormat.JPEG : ImageFormat.PNG,
      encoding.quality,
    );
    snapshot.dispose();
    return base64;
  } finally {
    // Also reached when `draw` throws, so a failed export does not hold on to its surface.
    surface.dispose();
  }
}
