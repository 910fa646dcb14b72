import { P } from '@/ui/theme/P';
import type { useColorSchemeValue } from '@/ui/theme/useColorSchemeValue';

let colors: ReturnType<typeof useColorSchemeValue> | undefined;

/** The seller's colours under the names of `useColorSchemeValue`, so that a screen can draw with either. */
export function useSellerBrandColors() {
  // The palette is filled in only after this module may have loaded.
  return (colors ??= {
    mode: P.mode,
    Color: P.bg,
    bgColor: P.red,
    bottomTabBarColor: P.onRed,
    TextColor: P.ink,
    postColor: P.surface,
    countryTextColor: P.redText,
    fennikBgColor: P.bg,
    postMode: P.red,
    postModeBg: P.yellow,
    modalBgColor: P.bg,
    iconColor: P.ink,
    bgButtonColor: P.surface,
    textButtonColor: P.ink,
    chatBgColor: P.bg,
    textGroup: P.redText,
    backdropColor: 'rgba(11,11,11,0.4)',
  });
}
