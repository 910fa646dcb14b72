import { colorKey } from './colorKey';

export type Rgb = [red: number, green: number, blue: number];

const NAMED_COLORS: Record<string, string> = { WHITE: '#FFFFFF', BLACK: '#000000' };
const FUNCTIONAL = /^RGBA?\((\d{1,3}),(\d{1,3}),(\d{1,3})(?:,([\d.]+))?\)$/;

/** The channels of a colour written as #RRGGBB, and of no other form. */
export function hexToRgb(color: string): Rgb | undefined {
  const key = colorKey(color);
  if (!/^#[\dA-F]{6}$/.test(key)) return undefined;
  const byte = (start: number) => parseInt(key.slice(start, start + 2), 16);
  return [byte(1), byte(3), byte(5)];
}

export function rgbToHex(rgb: Rgb): string {
  return `#${rgb.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

/** Spells out "white", "black" and #RGB; any other colour is only turned into its key. */
export function longHex(color: string): string {
  const key = colorKey(color);
  return NAMED_COLORS[key] ?? key.replace(/^#(.)(.)(.)$/, '#$1$1$2$2$3$3');
}

/** Reads rgb() and rgba(). The alpha keeps its own spelling. */
export function parseFunctional(color: string): { rgb: Rgb; alpha?: string } | undefined {
  const match = FUNCTIONAL.exec(colorKey(color));
  return match ? { rgb: [Number(match[1]), Number(match[2]), Number(match[3])], alpha: match[4] } : undefined;
}

/** The colour at a share (0 to 1) of its opacity. A form that cannot be read comes back as it is. */
export function withAlpha(color: string, alpha: number): string {
  const functional = parseFunctional(color);
  const rgb = functional?.rgb ?? hexToRgb(longHex(color));
  return rgb ? `rgba(${rgb.join(',')},${alpha * Number(functional?.alpha ?? 1)})` : color;
}
