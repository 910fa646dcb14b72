/**
 * Finds the place for the emoji bar, keeping it off the window's edges.
 */
export const PICKER = { width: 246, height: 58, cell: 46 };

const SCREEN_MARGIN = 10;
const MIN_TOP = 60;
const OFFSET = { x: 24, y: 76 };

export interface Anchor {
  x: number;
  y: number;
}

/** Above the heart, and inside the window. */
export function placePicker({ x, y }: Anchor, windowWidth: number) {
  // With x at 380 in a window of 400, left is min(356, 144) = 144.
  return {
    left: Math.max(SCREEN_MARGIN, Math.min(x - OFFSET.x, windowWidth - PICKER.width - SCREEN_MARGIN)),
    top: Math.max(MIN_TOP, y - OFFSET.y),
  };
}
