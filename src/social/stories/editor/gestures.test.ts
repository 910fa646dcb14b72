/*
 * Pins down the geometry of strokes, the eraser and the bin with plain numbers, mostly on a canvas
 * of 360 by 640.
 */
import { eraseAt, extendStroke, startStroke, strokePath } from './strokes';
import { isOverTrash } from './trashZone';

const CANVAS = { width: 360, height: 640 };
const dotAt = (x: number, y: number) =>
  startStroke({ tool: 'pen', color: '#FFFFFF', size: 0.01 }, { x, y }, CANVAS);

// In the last row the curve bends at 30 40 and ends halfway to the third point: (30 + 40) / 2 = 35
// and (40 + 50) / 2 = 45.
it.each([
  [[], ''],
  [[0.1, 0.2], 'M10 20 L10.1 20.1'],
  [[0.1, 0.2, 0.3, 0.4, 0.4, 0.5], 'M10 20 Q30 40 35 45 L40 50'],
])('draws the points %j', (pts, path) => {
  expect(strokePath(pts, 100, 100)).toBe(path);
});

it('drops a point closer than two pixels to the last', () => {
  const stroke = dotAt(180, 320);
  expect(extendStroke(stroke, { x: 181, y: 321 }, CANVAS)).toBe(stroke);
  expect(extendStroke(stroke, { x: 360, y: 320 }, CANVAS).pts).toEqual([0.5, 0.5, 1, 0.5]);
});

it('erases within a circle, whatever the shape of the canvas', () => {
  // From the eraser this dot is 12.8 pixels away and the other 10.8, though as fractions it is the
  // nearer: 0.02 against 0.03.
  const below = dotAt(180, 0.52 * 640);
  expect(eraseAt([dotAt(0.53 * 360, 320), below], { x: 180, y: 320 }, CANVAS)).toEqual([below]);
});

it('finds the bin within 40 pixels', () => {
  expect([
    isOverTrash(180, 610, 360, 640),
    isOverTrash(180, 620, 360, 640),
    isOverTrash(0, 29, 0, 0),
  ]).toEqual([true, false, false]);
});
