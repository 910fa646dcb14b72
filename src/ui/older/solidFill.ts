import type { ColorValue } from 'react-native';

import { P } from '@/ui/theme/P';
import { hexToRgb, type Rgb } from '@/ui/theme/rgb';

const GREEN_FILL = '#34A853';
const LIGHT_FROM_LUMINANCE = 0.6;

const hexLum = ([red, green, blue]: Rgb) => (0.299 * red + 0.587 * green + 0.114 * blue) / 255;
const isGreen = ([red, green, blue]: Rgb) => green > 150 && green > red + 40 && green > blue + 20;

interface OwnColors {
  firstColor?: string;
  background?: ColorValue;
  label?: ColorValue;
}

/** The plain fill that stands in for a gradient, and a label colour when the button's own would not read on it. */
export function solidFill({ firstColor = '', background, label }: OwnColors): {
  fill?: string;
  label?: string;
} {
  if (background && background !== 'transparent') return {};

  const first = hexToRgb(firstColor);
  const ownLabel = typeof label === 'string' ? hexToRgb(label) : undefined;
  const isUnreadable = !label || (ownLabel !== undefined && hexLum(ownLabel) < LIGHT_FROM_LUMINANCE);
  return { fill: first && isGreen(first) ? GREEN_FILL : P.red, label: isUnreadable ? P.onRed : undefined };
}
