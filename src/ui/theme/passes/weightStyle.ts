import { fonts } from '@/ui/theme/fonts';

import type { Style } from './style';

const FACE_BY_WEIGHT: Record<string, string> = {
  500: fonts.PoppinsMedium,
  600: fonts.PoppinsSemiBold,
  700: fonts.PoppinsBold,
  800: fonts.PoppinsBold,
  900: fonts.PoppinsBold,
  bold: fonts.PoppinsBold,
};

/** Each weight of the default font is a family of its own; asked for by weight, Android would use its system font. */
export function weightStyle(style: Style): Style {
  const { fontWeight, ...rest } = style;
  const isWeight = typeof fontWeight === 'string' || typeof fontWeight === 'number';
  const fontFamily = isWeight && !style.fontFamily ? FACE_BY_WEIGHT[fontWeight] : undefined;
  return fontFamily ? { ...rest, fontFamily } : style;
}
