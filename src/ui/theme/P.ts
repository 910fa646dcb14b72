import { DARK_PALETTE, type Palette } from './themes';

/** The active palette. `bootTheme` fills it in place before any screen loads, and it never changes afterwards. */
export const P: Palette = { ...DARK_PALETTE };

export function isDarkTheme(): boolean {
  return P.mode === 'dark';
}
