import {
  composeAll,
  diagonal,
  levels,
  saturate,
  type Channels,
  type ColorMatrix,
} from '@/media/editor/looks/colorMatrix';

/** Brightness and fade are amounts around 0; the others are factors around 1. */
export const NO_ADJUSTMENTS = {
  brightness: 0,
  contrast: 1,
  saturation: 1,
  fade: 0,
  red: 1,
  green: 1,
  blue: 1,
};

export type ImageAdjustments = typeof NO_ADJUSTMENTS;

const SATURATION_WEIGHTS: Channels = [0.213, 0.715, 0.072];

/** The filter and then the adjustments. Their scales are this page's own, not those of the looks. */
export function imageMatrix(
  filter: ColorMatrix,
  { brightness, contrast, saturation, fade, red, green, blue }: ImageAdjustments,
): ColorMatrix {
  return composeAll(
    filter,
    levels(1, brightness),
    levels(contrast, (1 - contrast) / 2),
    saturate(saturation, SATURATION_WEIGHTS),
    diagonal([red, green, blue]),
    levels(1 - fade, fade),
  );
}
