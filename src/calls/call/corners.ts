export const SMALL = { width: 110, height: 160 };

/** What the small picture keeps clear of: the name above and the buttons below. */
const MARGIN = 16;
const TOP_BAND = 72;
const BOTTOM_BAND = 132;

export interface Corner {
  x: number;
  y: number;
}

type Corners = readonly [Corner, Corner, Corner, Corner];

/** Top left, top right, bottom left and bottom right. */
export function cornersOf(width: number, height: number, insets: { top: number; bottom: number }): Corners {
  const right = width - SMALL.width - MARGIN;
  const top = insets.top + TOP_BAND;
  const bottom = height - insets.bottom - BOTTOM_BAND - SMALL.height;
  return [
    { x: MARGIN, y: top },
    { x: right, y: top },
    { x: MARGIN, y: bottom },
    { x: right, y: bottom },
  ];
}

/** The first one wins where two are as near. */
export function nearestCorner(corners: Corners, from: Corner): Corner {
  'worklet';
  let nearest = corners[0];
  let shortest = Infinity;
  for (const corner of corners) {
    const distance = (corner.x - from.x) ** 2 + (corner.y - from.y) ** 2;
    if (distance < shortest) {
      nearest = corner;
      shortest = distance;
    }
  }
  return nearest;
}
