import { fonts } from '@/ui/theme/fonts';

import type { Style } from './style';

/** The height of a line, in ems, that holds the display face with an accent over a capital. Android cuts off the rest. */
const ROOM = 1.46;

export const lineWithAccents = (fontSize: number) => Math.ceil(fontSize * ROOM);

/** Gives a text in the display face a line high enough for its accents. */
export function accentStyle(style: Style): Style {
  const { fontFamily, fontSize, lineHeight } = style;
  if (fontFamily !== fonts.Anton || typeof fontSize !== 'number' || typeof lineHeight !== 'number')
    return style;
  return lineHeight < lineWithAccents(fontSize) ? { ...style, lineHeight: lineWithAccents(fontSize) } : style;
}
