/*
 * Offers the palette under a second set of names, as two objects filled from `P` at load, between
 * which the hook picks.
 */
import { P } from './P';
import { pk } from './pinkColors';
import { useTheme } from './useTheme';

/**
 * Despite its name, this holds whichever palette `P` has at load, and `PINK_SET` builds on it.
 */
const DARK_SET = {
  mode: 'dark',
  Color: P.bg,
  bgColor: P.red,
  bottomTabBarColor: P.ink,
  TextColor: P.ink,
  postColor: P.bg,
  countryTextColor: P.yellow,
  fennikBgColor: P.bg,
  postMode: P.yellow,
  postModeBg: P.yellowSoft,
  modalBgColor: P.surface,
  iconColor: P.ink,
  bgButtonColor: P.surfaceAlt,
  textButtonColor: P.ink,
  chatBgColor: P.bg,
  textGroup: P.yellow,
  backdropColor: 'rgba(0,0,0,0.7)',
};

/**
 * Keys not repeated here, such as `TextColor`, keep the role chosen above. The mode reads 'light',
 * not 'pink'.
 */
const PINK_SET: typeof DARK_SET = {
  ...DARK_SET,
  mode: 'light',
  Color: P.surface,
  bottomTabBarColor: P.bg,
  countryTextColor: P.red,
  postMode: P.red,
  postModeBg: P.surfaceAlt,
  bgButtonColor: P.surface,
  textButtonColor: P.mute,
  chatBgColor: P.surfaceAlt,
  textGroup: P.red,
  backdropColor: pk('#CBCBCB'),
};

/** The palette under the names that older screens use. Prefer `P`. */
export function useColorSchemeValue() {
  return useTheme().isDark ? DARK_SET : PINK_SET;
}
