import { colorKey } from './colorKey';
import { BLACKS, LIGHT_BACKGROUNDS, LIGHT_TEXT_COLORS, RED_FAMILY, YELLOW_BACKGROUNDS } from './lightDesign';
import { P } from './P';
import { hexToRgb, longHex, parseFunctional, rgbToHex } from './rgb';
import { PINK_PALETTE, type ColorRole } from './themes';

/** Yellow fills of the light design carry white text in this theme, so they turn dark enough for it. */
const ORCHID = '#B23FC2';

function inPink(roles: ReadonlyMap<string, ColorRole>, except: string[] = []) {
  return [...roles]
    .filter(([key]) => !except.includes(key))
    .map(([key, role]) => [key, PINK_PALETTE[role]] as const);
}

// Pure black and white stay out of this table: scrims, shadows and captions over photos are made of them.
export const PINK_COLORS: ReadonlyMap<string, string> = new Map([
  ...inPink(LIGHT_BACKGROUNDS, ['#FFFFFF', '#FFF', 'WHITE']),
  ...inPink(LIGHT_TEXT_COLORS, BLACKS),
  ...[...RED_FAMILY].map((key) => [key, PINK_PALETTE.red] as const),
  ...[...YELLOW_BACKGROUNDS].map((key) => [key, PINK_PALETTE.yellow] as const),
]);

export const PINK_BACKGROUNDS: ReadonlyMap<string, string> = new Map([
  ...inPink(LIGHT_BACKGROUNDS),
  ...[...YELLOW_BACKGROUNDS].map((key) => [key, ORCHID] as const),
]);

function lookUp(key: string, asBackground: boolean) {
  return (asBackground ? PINK_BACKGROUNDS.get(key) : undefined) ?? PINK_COLORS.get(key);
}

function recolor(color: string, asBackground: boolean): string | undefined {
  const key = colorKey(color);
  const listed = lookUp(key, asBackground);
  if (listed) return listed;

  if (/^#[\dA-F]{8}$/.test(key)) {
    const alpha = key.slice(7);
    const opaque = lookUp(key.slice(0, 7), asBackground && alpha === 'FF');
    return opaque && opaque + alpha;
  }

  const { rgb, alpha } = parseFunctional(key) ?? {};
  const opaque = rgb && lookUp(rgbToHex(rgb), asBackground && Number(alpha ?? 1) >= 1);
  return opaque && alpha ? `rgba(${hexToRgb(opaque)?.join(',')},${alpha})` : opaque;
}

const recolored = new Map<string, string>();

export function pinkColor(color: string, asBackground = false): string {
  const cacheKey = asBackground ? `b${color}` : color;
  let result = recolored.get(cacheKey);
  if (result === undefined) {
    result = recolor(color, asBackground) ?? color;
    recolored.set(cacheKey, result);
  }
  return result;
}

/** A colour of the light design as the pink theme shows it; unchanged in the dark theme. */
export function pk(color: string): string {
  return P.mode === 'pink' ? pinkColor(color) : color;
}

export function pkBg(color: string): string {
  return P.mode === 'pink' ? pinkColor(color, true) : color;
}

const CSS_DECLARATION = /([a-z-]*(?:color|background|border|shadow|fill|stroke)[a-z-]*)(\s*:[^;{}"<>]+)/gi;
const CSS_COLOR = /#[\da-f]{3,8}\b|rgba?\([^)]*\)/gi;

/** Recolours the styles of a web page. Only declarations are touched, so an id such as `#fff` survives. */
export function pkCss(pageText: string): string {
  if (P.mode !== 'pink') return pageText;
  return pageText.replace(
    CSS_DECLARATION,
    (_declaration, property: string, value: string) =>
      property + value.replace(CSS_COLOR, (color) => pinkColor(color, property.startsWith('background'))),
  );
}

const isRecolored = (key: string) => PINK_COLORS.has(key) || PINK_BACKGROUNDS.has(key);

/** A colour that looks the same but that no theme knows, for drawings and other content that must stay as made. */
export function mediaColor(color: string): string {
  const rgb = isRecolored(colorKey(color)) ? hexToRgb(longHex(color)) : undefined;
  if (!rgb) return color;
  const [red, green, blue] = rgb;
  const neighbours = [blue + 1, blue - 1, blue + 2, blue - 2]
    .filter((nudged) => nudged >= 0 && nudged <= 255)
    .map((nudged) => rgbToHex([red, green, nudged]));
  return neighbours.find((neighbour) => !isRecolored(neighbour)) ?? color;
}
