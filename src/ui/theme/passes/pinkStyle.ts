import { pinkColor } from '@/ui/theme/pinkColors';

import { BORDER_COLOR_PROPS, mapColors, type Style } from './style';

const PINK_COLOR_PROPS = [
  'backgroundColor',
  'color',
  'tintColor',
  'shadowColor',
  'textDecorationColor',
  ...BORDER_COLOR_PROPS,
];

/** Recolours a style of the light design for the pink theme. */
export function pinkStyle(style: Style, onYellow = false): Style {
  return mapColors(style, PINK_COLOR_PROPS, (color, prop) =>
    onYellow && prop === 'color' ? '#FFFFFF' : pinkColor(color, prop === 'backgroundColor'),
  );
}
