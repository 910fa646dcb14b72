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

export interface Stroke extends Pen {
  /** SVG path data, in points from the corner of the photo on screen. */
  path: string;
}

export const FIRST_PEN: Pen = { color: mediaColor('#FF2D2D'), width: 8 };

/** It has a tiny length, so that a tap leaves a dot. */
export const beginStroke = (pen: Pen, x: number, y: number): Stroke => ({
  ...pen,
  path: `M${x} ${y}L${x + 0.01} ${y + 0.01}`,
});

export const extendStroke = (stroke: Stroke, x: number, y: number): Stroke => ({
  ...stroke,
  path: `${stroke.path}L${x} ${y}`,
});
