import { loadFonts } from './loadFonts';
import { P } from './P';
import { loadThemePref, resolve } from './themePref';
import type { Palette } from './themes';

/** Fills `P` and loads the fonts. Style sheets read `P` when their module loads, so no screen may load before this settles. */
export async function bootTheme(): Promise<Palette> {
  const [pref] = await Promise.all([loadThemePref(), loadFonts()]);
  return Object.assign(P, resolve(pref));
}
