/*
 * Themes a whole sheet of styles: the sheet is scanned once, then each style runs through the
 * passes alone and the result is a new object under the same names.
 */
import { isRecord } from '@/lib/read';
import type { ThemeMode } from '@/ui/theme/themes';

import { accentStyle } from './accentStyle';
import { darkStyle } from './darkStyle';
import { onYellowKeys } from './onYellowKeys';
import { pinkStyle } from './pinkStyle';
import { roundStyle } from './roundStyle';
import { shadowStyle } from './shadowStyle';
import type { Style } from './style';
import { weightStyle } from './weightStyle';

/** Runs every pass over the styles of one sheet. A style that no pass changes keeps its identity. */
export function themeSheet(sheet: Record<string, Style>, mode: ThemeMode): Record<string, Style> {
  // Taken from the sheet before any recolouring, and handed on per style by its name.
  const onYellow = onYellowKeys(sheet);
  // Any mode but dark gets the pink pass.
  const recolor = mode === 'dark' ? darkStyle : pinkStyle;
  // The calls nest, so they run from the inside out: recolour, round, shadow, weight, accent.
  const theme = (name: string, style: Style) =>
    accentStyle(weightStyle(shadowStyle(roundStyle(name, recolor(style, onYellow.has(name))))));

  return Object.fromEntries(
    Object.entries(sheet).map(([name, style]) => [name, isRecord(style) ? theme(name, style) : style]),
  );
}
