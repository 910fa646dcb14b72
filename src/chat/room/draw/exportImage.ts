/*
 * Decodes the photo, paints it and then its strokes on a Skia surface, and writes the result to
 * the cache as a JPEG. The order matters, since one canvas and one paint serve both steps and are
 * changed in between.
 */
import { ImageFormat, PaintStyle, Skia, StrokeCap, StrokeJoin } from '@shopify/react-native-skia';

import { readPicture } from '@/core/media/readPicture';
import { fitWithin } from '@/lib/fitWithin';
import { files } from '@/platform/files';

import { PHOTO_WIDTH, type Stroke } from './Stroke';

const MAX_SIDE = 2048;
const JPEG_QUALITY = 90;

export type Drawing = Awaited<ReturnType<typeof exportImage>>;

/** Writes the photo with its strokes as a new JPEG. */
export async function exportImage(uri: string, strokes: readonly Stroke[]) {
  const photo = Skia.Image.MakeImageFromEncoded(Skia.Data.fromBytes(await readPicture(uri)));
  if (!photo) throw new Error('The photo does not decode');
  const { width, height } = fitWithin({ width: photo.width(), height: photo.height() }, MAX_SIDE, MAX_SIDE);
  // Falls back to the other kind of surface where no offscreen one can be made.
  const surface = Skia.Surface.MakeOffscreen(width, height) ?? Skia.Surface.Make(width, height);
  if (!surface) throw new Error('No surface to draw on');

  const canvas = surface.getCanvas();
  const paint = Skia.Paint();
  // Drawn before the canvas is scaled, because the target rectangle is already in output pixels.
  canvas.drawImageRect(
    photo,
    Skia.XYWHRect(0, 0, photo.width(), photo.height()),
    Skia.XYWHRect(0, 0, width, height),
    paint,
  );
  // Strokes are measured in a photo 1000 wide. At an output width of 2048 the factor is 2.048, so
  // a stroke 20 wide becomes about 41 pixels. Height uses the same factor, as `measure` divides
  // both axes by the shown width.
  canvas.scale(width / PHOTO_WIDTH, width / PHOTO_WIDTH);
  paint.setAntiAlias(true);
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeCap(StrokeCap.Round);
  paint.setStrokeJoin(StrokeJoin.Round);
  for (const stroke of strokes) {
    // Null for path data that Skia cannot parse, and that stroke is then left out.
    const path = Skia.Path.MakeFromSVGString(stroke.path);
    paint.setColor(Skia.Color(stroke.color));
    paint.setStrokeWidth(stroke.width);
    if (path) canvas.drawPath(path, paint);
  }
  surface.flush();
  const jpeg = surface.makeImageSnapshot().encodeToBase64(ImageFormat.JPEG, JPEG_QUALITY);
  surface.dispose();
  photo.dispose();

  const fileName = `${Date.now()}.jpg`;
  const path = files.uriIn('cache', `cvrq-draw-${fileName}`);
  await files.write(path, jpeg, 'base64');
  return { path, width, height, type: 'image/jpeg', fileName };
}
