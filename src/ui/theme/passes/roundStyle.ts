/*
 * Adds a `borderRadius` to a box whose border is at least 1.5 wide, unless its name or a radius
 * already set rules that out.
 */
import type { Style } from './style';

const RADIUS_PROPS = /^border\w*Radius$/;
const ROUND_EXEMPT_NAMES = /square|sharp|crop|corner|bracket|grid|divider|separator|underline/i;
const MIN_BORDER_WIDTH = 1.5;
const UNSIZED = 999;

/** Gives a thickly framed box round corners, smaller ones when the box is small. */
export function roundStyle(name: string, style: Style): Style {
  const { borderWidth, width, height } = style;
  if (typeof borderWidth !== 'number' || borderWidth < MIN_BORDER_WIDTH) return style;
  if (ROUND_EXEMPT_NAMES.test(name)) return style;
  if (Object.keys(style).some((prop) => RADIUS_PROPS.test(prop) && style[prop] != null)) return style;

  // The shorter side decides, and one that is missing or not a number counts as 999. A side of 30
  // gives 30 / 3.5, rounded to 9.
  const side = Math.min(...[width, height].map((size) => (typeof size === 'number' ? size : UNSIZED)));
  return { ...style, borderRadius: side > 44 ? 14 : Math.min(10, Math.max(6, Math.round(side / 3.5))) };
}
