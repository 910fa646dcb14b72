import { colorKey } from './colorKey';
import {
  LIGHT_BACKGROUNDS,
  LIGHT_BORDER_COLORS,
  LIGHT_TEXT_COLORS,
  RED_FAMILY,
  YELLOW_BACKGROUNDS,
} from './lightDesign';
import { isDarkTheme } from './P';
import { DARK_PALETTE, type ColorRole } from './themes';

export const DARK_BACKGROUNDS = LIGHT_BACKGROUNDS;
export const DARK_TEXT_COLORS = LIGHT_TEXT_COLORS;
export const DARK_BORDER_COLORS = LIGHT_BORDER_COLORS;

/** Translucent ink, which would vanish on a dark screen, becomes translucent cream. */
export const DARK_COLORS: ReadonlyMap<string, string> = new Map([
  ['#000000BD', '#F5F0E8BD'],
  ...['0.04', '0.05', '0.06', '0.08', '0.1', '0.12', '0.15', '0.2'].map(
    (alpha) => [`RGBA(11,11,11,${alpha})`, `rgba(245,240,232,${alpha})`] as const,
  ),
]);

/** Bright fills that stay as they are, so the text on them must stay dark. */
export const ACCENT_BACKGROUNDS: ReadonlySet<string> = new Set([
  ...YELLOW_BACKGROUNDS,
  ...'#FFD647 #FFDA60 #FBBC05 #F2C14E #E7C46A #FEDD99 #00EC7A'.split(' '),
]);

/** The dark counterpart of a colour of the light design; `roles` says what the colour is used for. */
export function darkCounterpart(color: string, roles?: ReadonlyMap<string, ColorRole>): string {
  const key = colorKey(color);
  const role = RED_FAMILY.has(key) ? 'red' : roles?.get(key);
  return role ? DARK_PALETTE[role] : (DARK_COLORS.get(key) ?? color);
}

/** A background of the light design that is written inline. */
export function dkBg(color: string): string {
  return isDarkTheme() ? darkCounterpart(color, DARK_BACKGROUNDS) : color;
}

/** A text or icon colour of the light design that is written inline. */
export function dkFg(color: string): string {
  return isDarkTheme() ? darkCounterpart(color, DARK_TEXT_COLORS) : color;
}

/**
 * A line colour of the light design that is written inline.
 * @public Screens name their lines by role, so none needs it at present.
 */
export function dkLine(color: string): string {
  return isDarkTheme() ? darkCounterpart(color, DARK_BORDER_COLORS) : color;
}
