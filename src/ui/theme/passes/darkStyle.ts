/*
 * Recolours one style according to what each colour property is for: fills, texts and borders have
 * their own tables, and shadows a rule of their own. `mapColors` calls back for each colour that
 * is a string and copies the style only on a change.
 */
import { colorKey } from '@/ui/theme/colorKey';
import {
  ACCENT_BACKGROUNDS,
  DARK_BACKGROUNDS,
  DARK_BORDER_COLORS,
  DARK_TEXT_COLORS,
  darkCounterpart,
} from '@/ui/theme/darkColors';
import { BLACKS } from '@/ui/theme/lightDesign';
import { DARK_PALETTE } from '@/ui/theme/themes';

import { BORDER_COLOR_PROPS, mapColors, type Style } from './style';

const INK_COLORS = new Set([DARK_PALETTE.ink, '#0B0B0B', '#010101', '#111', '#111111', ...BLACKS]);
const HARD_SHADOW_COLORS = new Set(['#0B0B0B', '#F4EFE7', ...BLACKS]);
const THIN_BAR_MAX = 4;
const COLOR_PROPS = ['backgroundColor', 'color', 'tintColor', 'shadowColor', ...BORDER_COLOR_PROPS];

function isThinBar({ width, height }: Style) {
  return [width, height].some((size) => typeof size === 'number' && size > 0 && size <= THIN_BAR_MAX);
}

/** Rewrites a style of the light design for the dark theme. */
export function darkStyle(style: Style, onYellow: boolean): Style {
  const isOnAccent = onYellow || ACCENT_BACKGROUNDS.has(colorKey(style.backgroundColor));

  return mapColors(style, COLOR_PROPS, (color, prop) => {
    const key = colorKey(color);
    switch (prop) {
      // A black fill at most 4 thick serves as a line and would vanish on a dark screen: at height
      // 1 it becomes `edge`, while #000 at height 200 stays #000.
      case 'backgroundColor':
        return INK_COLORS.has(key) && isThinBar(style)
          ? DARK_PALETTE.edge
          : darkCounterpart(color, DARK_BACKGROUNDS);
      case 'color':
      case 'tintColor':
        if (!isOnAccent) return darkCounterpart(color, DARK_TEXT_COLORS);
        // The fill stays bright, so dark text must stay dark: without the text table, only reds
        // and translucent inks change.
        return key === DARK_PALETTE.ink ? DARK_PALETTE.onYellow : darkCounterpart(color);
      case 'shadowColor':
        if (!HARD_SHADOW_COLORS.has(key)) return color;
        // A radius of 0 gives a hard-edged shadow, which has to stand out from the dark screen; a
        // blurred one may be black.
        return style.shadowRadius === 0 ? DARK_PALETTE.edge : '#000000';
      default:
        return darkCounterpart(color, DARK_BORDER_COLORS);
    }
  });
}
