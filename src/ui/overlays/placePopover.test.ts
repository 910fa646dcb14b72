/*
 * Checks where a list lands beside a 44-point anchor in a 390 by 844 window: in the last case 300
 * below loses to 500 above, less the gap of 5.
 */
import { placePopover } from './placePopover';

test.each([
  ['below and from the start', { start: 16, top: 100 }, 90, { top: 149, start: 16, maxHeight: 90 }],
  ['above and from the end', { start: 330, top: 780 }, 90, { bottom: 69, end: 16, maxHeight: 90 }],
  [
    'shortened when it fits on neither side',
    { start: 16, top: 500 },
    700,
    { bottom: 349, start: 16, maxHeight: 495 },
  ],
])('a list opens %s', (_where, corner, height, place) => {
  expect(placePopover({ ...corner, width: 44, height: 44 }, height, { width: 390, height: 844 })).toEqual(
    place,
  );
});
