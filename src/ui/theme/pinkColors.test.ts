/*
 * Checks the pink recolouring of single colours and of page text. The functions read the mode from
 * `P`, so the hooks load the pink palette before each test and put the dark one back.
 */
import { P } from './P';
import { mediaColor, pk, pkBg, pkCss } from './pinkColors';
import { DARK_PALETTE, PINK_PALETTE } from './themes';

beforeEach(() => Object.assign(P, PINK_PALETTE));
afterEach(() => Object.assign(P, DARK_PALETTE));

// Alpha survives: #0B0B0B80 is looked up as #0B0B0B and gets its 80 back. Pure black is left out
// of the table, so the last row stays.
test.each([
  ['#0b0b0b', '#33101F'],
  ['#0B0B0B80', '#33101F80'],
  ['rgb(11, 11, 11)', '#33101F'],
  ['rgba(11, 11, 11, .5)', 'rgba(51,16,31,.5)'],
  ['rgba(0,0,0,0.5)', 'rgba(0,0,0,0.5)'],
])('%s shows as %s in the pink theme only', (color, pink) => {
  expect(pk(color)).toBe(pink);
  Object.assign(P, DARK_PALETTE);
  expect(pk(color)).toBe(color);
});

test('only an opaque white counts as a background', () => {
  expect(['#FFFFFF', '#FFFFFF80'].map(pkBg)).toEqual([PINK_PALETTE.surface, '#FFFFFF80']);
});

test('a media colour escapes the recolouring', () => {
  // White's blue is 255, so 256 is dropped and 254 gives FE; 1E simply becomes 1F.
  expect(['white', '#DC001E', '#123456'].map(mediaColor)).toEqual(['#FFFFFE', '#DC001F', '#123456']);
});

test('a page is recoloured in its declarations only', () => {
  expect(pkCss('#fff{background:#fff;border:2px solid #DC001E}')).toBe(
    `#fff{background:${PINK_PALETTE.surface};border:2px solid ${PINK_PALETTE.red}}`,
  );
});
