/*
 * Gives the colour of a token, in a light or a dark shade, with one default for tokens it does not
 * know.
 */
import { palette } from '@/ui/theme/palette';

const DEFAULT_COLOR = '#D72D2A';

const COLORS = new Map<string | undefined, { light: string; dark?: string }>([
  ['vCVQ', { light: '#ED1C24', dark: '#FFDB00' }],
  ['CVQ', { light: '#ED1C24', dark: '#FFDB00' }],
  ['QVR', { light: DEFAULT_COLOR, dark: '#FFD800' }],
  ['DOGE', { light: '#C2A633' }],
  ['BTC', { light: '#C2A633' }],
  ['ETH', { light: '#429FFF' }],
  ['USDT', { light: '#26A69A' }],
  ['USDC', { light: '#2775CA', dark: '#5B9FE8' }],
  ['PEPE', { light: '#5AAB08' }],
  ['ZURED', { light: palette.deepBlack, dark: palette.pureWhite }],
]);

export function getColorByToken(token: string | undefined, dark = false): string {
  const colors = COLORS.get(token);
  // 'ETH' has no dark shade, so it gives '#429FFF' in both modes; an undefined token gives
  // '#D72D2A'.
  return (dark ? colors?.dark : undefined) ?? colors?.light ?? DEFAULT_COLOR;
}
