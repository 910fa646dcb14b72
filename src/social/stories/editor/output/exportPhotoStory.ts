/*
 * Renders the pictures of a story with Skia and writes them to the cache as JPEG files. A photo is
 * placed on a coloured frame of fixed size with the layers on top, while a video's cover keeps its
 * own size. Both ways go through `withPictures`, which decodes the inputs, lets a callback encode
 * the result and then frees them.
 */
import { FilterMode, MipmapMode, type SkCanvas, Skia, type SkImage } from '@shopify/react-native-skia';

import { newCacheFile } from '@/core/media/localFiles';
import { decodePicture, drawToBase64, sizeOfPicture } from '@/media/editor/render/pictures';
import { compression, type Size } from '@/platform/compression';
import { files } from '@/platform/files';
import type { BaseTransform } from '@/social/stories/editor/BaseTransform';
import { C, containRect, EXPORT_H, EXPORT_W } from '@/social/stories/layers/canvas';

const FRAME: Size = { width: EXPORT_W, height: EXPORT_H };
const JPEG = { type: 'jpg', quality: 92 } as const;
/**
 * Applies only to a picture that could not be decoded directly.
 */
const CONVERSION = { maxWidth: 2160, quality: 0.95 };

/** Skia cannot read every format that a phone's camera writes, so the system converts the others. */
const loadSkImage = (path: string): Promise<SkImage> =>
  decodePicture(path)
    .catch(async () => decodePicture((await compression.compressImage(files.toUri(path), CONVERSION)).uri))
    .catch((cause: unknown) => {
      // The cause is the failure of the conversion or of the second decoding, not that of the
      // first attempt.
      throw new Error('story: immagine non leggibile', { cause });
    });

function drawSmoothly(canvas: SkCanvas, picture: SkImage, { width, height }: Size) {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  const whole = Skia.XYWHRect(0, 0, picture.width(), picture.height());
  // The whole picture is stretched to the given size, so the caller must see to the proportions.
  // Mipmaps keep a large photo from looking jagged when it shrinks.
  canvas.drawImageRectOptions(
    picture,
    whole,
    Skia.XYWHRect(0, 0, width, height),
    FilterMode.Linear,
    MipmapMode.Linear,
    paint,
  );
}

function drawPlaced(canvas: SkCanvas, photo: SkImage, { x, y, zoom, rotation }: BaseTransform) {
  const fitted = containRect(EXPORT_W, EXPORT_H, photo.width() / photo.height());
  canvas.save();
  // The offsets are fractions of the frame, counted from its centre: an `x` of 0.1 puts the
  // photo's centre at 0.6 of the width.
  canvas.translate(EXPORT_W * (0.5 + x), EXPORT_H * (0.5 + y));
  // Skia wants degrees and the transform holds radians: π / 2 becomes 90.
  canvas.rotate((rotation * 180) / Math.PI, 0, 0);
  canvas.scale(zoom, zoom);
  // The last call acts on the photo first. It brings the photo's centre to the origin, so that
  // zoom and rotation turn about that centre and not about a corner.
  canvas.translate(-fitted.width / 2, -fitted.height / 2);
  drawSmoothly(canvas, photo, fitted);
  canvas.restore();
}

async function withPictures(
  basePath: string,
  overlayPath: string | undefined,
  encode: (base: SkImage, overlay?: SkImage) => string,
) {
  const base = await loadSkImage(basePath);
  const overlay = overlayPath ? await decodePicture(overlayPath) : undefined;
  try {
    // `encode` has to finish drawing before it returns, because the pictures are freed right
    // after.
    return encode(base, overlay);
  } finally {
    base.dispose();
    overlay?.dispose();
  }
}

async function writeJpeg(prefix: string, base64: string): Promise<string> {
  const uri = newCacheFile(prefix, 'jpg');
  await files.write(uri, base64, 'base64');
  return uri;
}

interface PhotoStory {
  basePath: string;
  background: string;
  transform: BaseTransform;
  /** A transparent picture of the layers and the drawing. */
  overlay?: string;
}

/** Flattens a photo story into the frame that is uploaded. */
export async function exportPhotoStory({ basePath, background, transform, overlay }: PhotoStory) {
  const jpeg = await withPictures(basePath, overlay, (photo, layers) =>
    drawToBase64(
      FRAME,
      JPEG,
      (canvas) => {
        // JPEG has no transparency, so whatever the photo leaves uncovered needs a colour.
        canvas.drawColor(Skia.Color(background || C.ink));
        drawPlaced(canvas, photo, transform);
        if (layers) drawSmoothly(canvas, layers, FRAME);
      },
      'story',
    ),
  );
  return { path: await writeJpeg('cvrq-story', jpeg), ...FRAME };
}

/** Burns an overlay into a video's thumbnail, which keeps its size. */
export async function composeOverImage(basePath: string, overlay: string): Promise<string> {
  const jpeg = await withPictures(basePath, overlay, (cover, layers) => {
    const size = sizeOfPicture(cover);
    return drawToBase64(
      size,
      JPEG,
      (canvas) => {
        drawSmoothly(canvas, cover, size);
        if (layers) drawSmoothly(canvas, layers, size);
      },
      'story',
    );
  });
  return writeJpeg('cvrq-story-cover', jpeg);
}
