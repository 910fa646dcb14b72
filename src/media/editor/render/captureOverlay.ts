import type { ViewInstance } from 'react-native';

import type { Size } from '@/platform/compression';
import { captureView } from '@/platform/viewCapture';

import { decodePicture } from './pictures';

const CAPTURE_WIDTH_PX = 1440;

/** A layer of texts and strokes as a transparent picture, sharper than the screen shows it. */
export async function captureOverlay(layer: ViewInstance | null, { width, height }: Size) {
  if (!layer) throw new Error('The overlay is not on screen');
  const size = { width: CAPTURE_WIDTH_PX, height: Math.round((CAPTURE_WIDTH_PX * height) / width) };
  return decodePicture(await captureView(layer, { size }));
}
