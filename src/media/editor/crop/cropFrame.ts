import type { CropRect, Size } from '@/platform/compression';

/** The edges of a crop, as fractions of the picture. */
export interface CropFrame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** What a crop did to a picture. */
export interface Crop {
  /** Quarter turns, clockwise, before the frame was laid on it. */
  turns: number;
  /** The size of the turned picture. */
  turned: Size;
  frame: CropFrame;
}

export const WHOLE_PICTURE: CropFrame = { left: 0, top: 0, right: 1, bottom: 1 };

const MIN_SIDE = 0.12;

/** The largest centred frame of a shape. */
export function frameOfShape({ width, height }: Size, ratio: number): CropFrame {
  const left = (1 - Math.min(1, (height * ratio) / width)) / 2;
  const top = (1 - Math.min(1, width / ratio / height)) / 2;
  return { left, top, right: 1 - left, bottom: 1 - top };
}

function dragAxis(
  from: number,
  to: number,
  touch: number,
  shift: number,
  reach: number,
  movesWhole: boolean,
): [number, number] {
  'worklet';
  if (movesWhole) {
    const step = Math.min(1 - to, Math.max(-from, shift));
    return [from + step, to + step];
  }
  if (touch < from + reach) return [Math.max(0, Math.min(to - MIN_SIDE, from + shift)), to];
  return touch > to - reach ? [from, Math.min(1, Math.max(from + MIN_SIDE, to + shift))] : [from, to];
}

type Point = { x: number; y: number };

/** A drag that began within `reach` of an edge moves that edge; one that began inside moves the frame. */
export function dragFrame(frame: CropFrame, touch: Point, shift: Point, reach: Point): CropFrame {
  'worklet';
  const isInside =
    touch.x >= frame.left + reach.x &&
    touch.x <= frame.right - reach.x &&
    touch.y >= frame.top + reach.y &&
    touch.y <= frame.bottom - reach.y;
  const [left, right] = dragAxis(frame.left, frame.right, touch.x, shift.x, reach.x, isInside);
  const [top, bottom] = dragAxis(frame.top, frame.bottom, touch.y, shift.y, reach.y, isInside);
  return { left, top, right, bottom };
}

export function toPixels({ left, top, right, bottom }: CropFrame, { width, height }: Size): CropRect {
  const x = Math.round(left * width);
  const y = Math.round(top * height);
  return { x, y, width: Math.round(right * width) - x, height: Math.round(bottom * height) - y };
}
