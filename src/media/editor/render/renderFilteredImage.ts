/*
 * Renders the final photo of the filter editor to a file in the cache. The source is decoded in
 * full, fitted within the side limit, and painted through the look's shader on an off-screen
 * canvas, followed by the vignette and the overlay. The resulting base64 goes to a new file, whose
 * path is returned with the size in pixels. Overlays can be stored by the same route as files of
 * their own.
 */
import {
  FilterMode,
  ImageFormat,
  MipmapMode,
  processUniforms,
  Skia,
  type SkImage,
  TileMode,
} from '@shopify/react-native-skia';

import { newCacheFile } from '@/core/media/localFiles';
import { fitWithin } from '@/lib/fitWithin';
import type { Look } from '@/media/editor/looks/Look';
import type { Size } from '@/platform/compression';
import { files } from '@/platform/files';

import { lookEffect, lookUniforms } from './lookEffect';
import { decodePicture, drawStretched, drawToBase64, sizeOfPicture } from './pictures';
import { drawVignette } from './vignette';

const MAX_SIDE_PX = 4096;
const JPEG_QUALITY = 92;

async function writeToCache(kind: string, extension: string, base64: string): Promise<string> {
  const uri = newCacheFile(`cvrq-${kind}`, extension);
  await files.write(uri, base64, 'base64');
  return uri;
}

/**
 * The shader reads the picture in its own pixels, so the matrix first scales it to the target:
 * 6000 pixels drawn 3000 wide give a factor of 0.5.
 */
function lookPaint(picture: SkImage, { width, height }: Size, look: Look, grain: number) {
  const scale = Skia.Matrix().scale(width / picture.width(), height / picture.height());
  const pixels = picture.makeShaderOptions(
    TileMode.Clamp,
    TileMode.Clamp,
    FilterMode.Linear,
    MipmapMode.None,
    scale,
  );
  const effect = lookEffect();
  const paint = Skia.Paint();
  paint.setShader(
    effect.makeShaderWithChildren(processUniforms(effect, lookUniforms(look, grain, width)), [pixels]),
  );
  return paint;
}

/** Writes a JPEG of the source with the look and the overlay burnt in. */
export async function renderFilteredImage(
  source: string,
  look: Look,
  vignette: number,
  grain: number,
  overlay?: SkImage,
) {
  const picture = await decodePicture(source);
  const size = fitWithin(sizeOfPicture(picture), MAX_SIDE_PX, MAX_SIDE_PX);
  const jpeg = drawToBase64(size, { type: 'jpg', quality: JPEG_QUALITY }, (canvas) => {
    // The order matters: the vignette darkens the filtered picture, and the overlay comes last so
    // that it stays undarkened.
    canvas.drawPaint(lookPaint(picture, size, look, grain));
    drawVignette(canvas, size.width, size.height, vignette);
    if (overlay) drawStretched(canvas, overlay, size);
  });
  // Only now, since the shader reads from the picture while drawing.
  picture.dispose();
  return { path: await writeToCache('filter', 'jpg', jpeg), ...size };
}

/**
 * PNG keeps the overlay's transparency, which JPEG would lose.
 */
export const saveOverlayPng = (picture: SkImage) =>
  writeToCache('overlay', 'png', picture.encodeToBase64(ImageFormat.PNG, 100));
