/*
 * Pins down what the theme passes do to whole style sheets and to inline properties. Tables of
 * cases run `themeSheet` for the dark and the pink theme, and the last test calls `pinkProps`
 * directly. Expected colours are taken from the palettes where a role is meant.
 */
import { DARK_PALETTE as DARK, PINK_PALETTE as PINK } from '@/ui/theme/themes';

import { pinkProps } from './pinkProps';
import type { Style } from './style';
import { themeSheet } from './themeSheet';

// Sheets that read `P` already hold palette colours, so the passes must leave those alone. `mode`
// and `statusBar` are taken out because they are not roles to test.
test.each([DARK, PINK])(
  'no pass rewrites a role of the $mode palette',
  ({ mode, statusBar: _, ...roles }) => {
    for (const color of Object.values(roles)) {
      // `fillText` shares its core with `fill`, so when the colour is a known yellow, the text
      // counts as lying on it and must keep `onYellow`.
      const sheet = {
        fill: { backgroundColor: color },
        fillText: { color: roles.onYellow },
        glyph: { color, tintColor: color, borderColor: color },
      };
      expect(themeSheet(sheet, mode)).toEqual(sheet);
    }
  },
);

// A side of 40 works out at 11 and is capped at 10; 14 works out at 4 and is raised to 6. A corner
// radius of 0 already counts as set.
test.each<[Style, number | undefined]>([
  [{ borderWidth: 2 }, 14],
  [{ borderWidth: 2, width: 40, height: 40 }, 10],
  [{ borderWidth: 2, width: 30, height: 30 }, 9],
  [{ borderWidth: 2, width: 14, height: 100 }, 6],
  [{ borderWidth: 1 }, undefined],
  [{ borderWidth: 2, borderTopLeftRadius: 0 }, undefined],
])('%j is rounded by %s', (box, radius) => {
  expect(themeSheet({ box }, 'pink').box?.borderRadius).toBe(radius);
});

test.each<[Style, Style]>([
  [
    { backgroundColor: '#fff', color: '#0b0b0b', borderColor: '#E5E5E5' },
    { backgroundColor: DARK.surface, color: DARK.ink, borderColor: DARK.line },
  ],
  [{ backgroundColor: '#000', height: 1 }, { backgroundColor: DARK.edge }],
  [{ backgroundColor: '#000', height: 200 }, { backgroundColor: '#000' }],
  [{ backgroundColor: '#FABE00', color: '#0B0B0B' }, { color: '#0B0B0B' }],
  [{ backgroundColor: '#FABE00', color: DARK.ink }, { color: DARK.onYellow }],
  [{ color: '#ED1C24' }, { color: DARK.red }],
  [{ shadowColor: '#0B0B0B', shadowRadius: 0 }, { shadowColor: DARK.edge }],
  [
    { shadowColor: '#0B0B0B', shadowRadius: 8, shadowOpacity: 0.5 },
    { boxShadow: '0px 0px 8px rgba(0,0,0,0.5)' },
  ],
  [{ fontWeight: '600' }, { fontFamily: 'Poppins-SemiBold' }],
])('the dark theme turns %j into %j', (style, expected) => {
  // `toMatchObject` checks just the listed properties, so a row may leave out what it does not
  // test.
  expect(themeSheet({ style }, 'dark').style).toMatchObject(expected);
});

test('text that is named after a yellow fill stays readable on it', () => {
  const ink = { color: '#0B0B0B' };
  // Only the active chip is yellow. The resting text must follow the theme's ink, or it would be
  // dark on dark.
  const sheet = { chipActive: { backgroundColor: '#FABE00' }, chipText: ink, chipTextActive: ink };

  expect(themeSheet(sheet, 'dark')).toMatchObject({ chipText: { color: DARK.ink }, chipTextActive: ink });
  expect(themeSheet(sheet, 'pink')).toMatchObject({
    chipText: { color: PINK.ink },
    chipTextActive: { color: '#FFFFFF' },
  });
});

test('the pink theme reaches inline colours, and copies nothing that it leaves alone', () => {
  const inline = {
    style: [false, [{ backgroundColor: '#FFFFFF', color: '#FFFFFF' }]],
    placeholderTextColor: '#707070',
  };
  expect(pinkProps(inline)).toEqual({
    style: [false, [{ backgroundColor: PINK.surface, color: '#FFFFFF' }]],
    placeholderTextColor: PINK.mute,
  });

  const untouched = { style: [{ color: PINK.ink }, { flex: 1 }] };
  // `toBe` demands the very same object; an equal copy would fail.
  expect(pinkProps(untouched)).toBe(untouched);
});
