/*
 * Says which layouts a number of photos can have and where each photo lies, by plain calculation
 * without state.
 */
import type { Rect } from '@/social/stories/layers/canvas';

export type CollageLayout = 'cols' | 'rows' | 'grid3L' | 'grid4';

export const MIN_COLLAGE_PHOTOS = 2;
export const MAX_COLLAGE_PHOTOS = 4;

const LAYOUTS_BY_COUNT: Record<number, CollageLayout[]> = {
  2: ['cols', 'rows'],
  3: ['grid3L', 'rows'],
  4: ['grid4'],
};

/** The first is the usual one. */
export const layoutsFor = (count: number) => LAYOUTS_BY_COUNT[count] ?? [];

/** The place of one of `count` photos, as fractions of the canvas. */
export function cellOf(index: number, count: number, layout: CollageLayout): Rect {
  // Four photos have one arrangement, so the layout isn't looked at: index 3 gets left 0.5 and top
  // 0.5.
  if (count === 4) return { left: (index % 2) / 2, top: Math.floor(index / 2) / 2, width: 0.5, height: 0.5 };
  if (layout === 'rows') return { left: 0, top: index / count, width: 1, height: 1 / count };
  // Also covers a single photo, which fills the canvas with left 0 and width 1.
  if (count < 3) return { left: index / count, top: 0, width: 1 / count, height: 1 };
  // Three photos: the first takes the left half, the others share the right, so index 2 starts at
  // top 0.5.
  return index === 0
    ? { left: 0, top: 0, width: 0.5, height: 1 }
    : { left: 0.5, top: (index - 1) / 2, width: 0.5, height: 0.5 };
}
