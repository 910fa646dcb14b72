import type { ColorMatrix } from '@/media/editor/looks/colorMatrix';
import type { Look } from '@/media/editor/looks/Look';

/** The look that the editor gave a video. It travels with the file as data; playback never applies it. */
export interface MediaFilter {
  /** The look's matrix and the adjustments as one. */
  matrix: ColorMatrix;
  vignette: number;
  look: Look;
  grain: number;
}
