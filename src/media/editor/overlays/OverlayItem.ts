import { randomUuid } from '@/platform/random';
import { brightnessOf } from '@/ui/theme/brightnessOf';

export interface OverlayItem {
  id: string;
  kind: 'text' | 'emoji';
  text: string;
  /** The centre, as fractions of the layer's width and height. */
  x: number;
  y: number;
  scale: number;
  /** In radians, clockwise. */
  rotation: number;
  font?: string;
  color?: string;
  /** The text sits on a box in its colour. */
  background?: boolean;
}

/** A freehand line. Its points and width are fractions of the layer, so it fits at any size. */
export interface DrawStroke {
  color: string;
  width: number;
  points: [x: number, y: number][];
}

export const INK_COLORS = [
  '#FFFFFF',
  '#000000',
  '#2196F3',
  '#4CAF50',
  '#FFEB3B',
  '#FF9800',
  '#F50057',
  '#E91E63',
  '#9C27B0',
] as const;

export const TRASH_BOTTOM = 8;
export const TRASH_SIZE = 52;
const TRASH_HIT = 38;

export function isOverTrash(x: number, y: number, width: number, height: number): boolean {
  'worklet';
  return height > 0 && Math.hypot(x - width / 2, y - (height - TRASH_BOTTOM - TRASH_SIZE / 2)) < TRASH_HIT;
}

export const contrastOn = (color: string) => (brightnessOf(color) > 160 ? '#0B0B0B' : '#FFFFFF');

export const newOverlayItem = (content: Pick<OverlayItem, 'kind' | 'text'>): OverlayItem => ({
  id: randomUuid(),
  x: 0.5,
  y: 0.5,
  scale: 1,
  rotation: 0,
  ...content,
});
