/*
 * Checks that an emoji and a stroke stay on the same spot of a picture when it is turned and
 * cropped, and that their sizes follow.
 */
import { type CropFrame, WHOLE_PICTURE } from '@/media/editor/crop/cropFrame';
import { newOverlayItem } from '@/media/editor/overlays/OverlayItem';

import { cropOverlays } from './cropOverlays';

/**
 * Shows the picture of 800 by 400 at a zoom of 0.5.
 */
const ROOM = { width: 400, height: 400 };
const MIDDLE: CropFrame = { left: 0.25, top: 0.25, right: 0.75, bottom: 0.75 };
const START: CropFrame = { left: 0, top: 0, right: 0.5, bottom: 1 };

/** A picture of 800 by 400 has an emoji and the end of a line at the same place. */
const cropped = (turns: number, frame: CropFrame, x: number, y: number) => {
  const emoji = { ...newOverlayItem({ kind: 'emoji', text: '🔥' }), x, y };
  const line = {
    color: 'red',
    width: 0.1,
    points: [
      [0.5, 0.5],
      [x, y],
    ] as [number, number][],
  };
  // The size after the turns, so an odd number of them swaps the sides.
  const turned = turns % 2 === 0 ? { width: 800, height: 400 } : { width: 400, height: 800 };
  const { items, strokes } = cropOverlays(
    { items: [emoji], strokes: [line] },
    { turns, turned, frame },
    ROOM,
  );
  return { item: items[0]!, stroke: strokes[0]! };
};

// In the first case y goes from 0.375 to (0.375 - 0.25) / 0.5 = 0.25. What is left is 400 by 200,
// shown at a zoom of 1 instead of 0.5, hence scale 2, and the line's width becomes 0.1 * 800 / 400
// = 0.2.
it.each([
  { turns: 0, frame: MIDDLE, from: [0.5, 0.375], to: [0.5, 0.25], scale: 2, width: 0.2 },
  { turns: 0, frame: START, from: [0.25, 0.25], to: [0.5, 0.25], scale: 2, width: 0.2 },
  { turns: 1, frame: WHOLE_PICTURE, from: [0.25, 0.125], to: [0.875, 0.25], scale: 1, width: 0.2 },
  { turns: 2, frame: MIDDLE, from: [0.375, 0.375], to: [0.75, 0.75], scale: 2, width: 0.2 },
  { turns: 3, frame: START, from: [0.25, 0.25], to: [0.5, 0.75], scale: 1, width: 0.4 },
])('after $turns turns and a crop all stays on what it marks', ({ turns, frame, from, to, scale, width }) => {
  const [x = 0, y = 0] = from;
  const { item, stroke } = cropped(turns, frame, x, y);
  // Exact comparison works because these places are eighths, which binary fractions hold without
  // rounding.
  expect([item.x, item.y]).toEqual(to);
  expect(stroke.points[1]).toEqual(to);
  expect(item.scale).toBeCloseTo(scale);
  expect(item.rotation).toBeCloseTo((turns * Math.PI) / 2);
  expect(stroke.width).toBeCloseTo(width);
});

// Only the left half is kept, so x = 0.9 lands at 1.8. The stroke is dropped, while the emoji is
// pulled back to the edge at 1.
it('leaves no stroke for undo that was cut away, and an emoji in reach', () => {
  const far = { color: 'red', width: 0.01, points: [[0.9, 0.9] as [number, number]] };
  const emoji = { ...newOverlayItem({ kind: 'emoji', text: '🔥' }), x: 0.9, y: 0.5 };
  const crop = { turns: 0, turned: { width: 800, height: 400 }, frame: START };
  const { items, strokes } = cropOverlays({ items: [emoji], strokes: [far] }, crop, ROOM);
  expect(strokes).toEqual([]);
  expect(items).toMatchObject([{ x: 1, y: 0.5 }]);
});
