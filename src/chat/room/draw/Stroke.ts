import { mediaColor } from '@/ui/theme/pinkColors';

export const COLORS = [
  '#FF2D2D',
  '#FABE00',
  '#2BD46B',
  '#2F7BFF',
  '#B44BFF',
  '#FF4FB3',
  '#FFFFFF',
  '#0B0B0B',
].map(mediaColor);
export const WIDTHS = [4, 8, 16];

export interface Pen {
  color: string;
  width: number;
}

/** How wide a photo is for its strokes, so that they fit it at any size. */
export const PHOTO_WIDTH = 1000;

/** Measured in a photo `PHOTO_WIDTH` wide. */
export interface Stroke extends Pen {
  /** SVG path data, from the corner of the photo. */
  path: string;
}

export const FIRST_PEN: Pen = { color: mediaColor('#FF2D2D'), width: 8 };

/** Turns points on a photo that is shown that wide into the strokes' own measure. */
const measure = (points: number, shownWidth: number) => (points * PHOTO_WIDTH) / shownWidth;

/** It has a tiny length, so that a tap leaves a dot. */
export function beginStroke({ color, width }: Pen, x: number, y: number, shownWidth: number): Stroke {
  const [left, top] = [measure(x, shownWidth), measure(y, shownWidth)];
  return { color, width: measure(width, shownWidth), path: `M${left} ${top}L${left + 0.01} ${top + 0.01}` };
}

export const extendStroke = (stroke: Stroke, x: number, y: number, shownWidth: number): Stroke => ({
  ...stroke,
  path: `${stroke.path}L${measure(x, shownWidth)} ${measure(y, shownWidth)}`,
});
