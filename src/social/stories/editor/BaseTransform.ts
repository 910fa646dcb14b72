/** Where the photo lies on the canvas. */
export interface BaseTransform {
  /** Offsets from the centre, as fractions of the canvas. */
  x: number;
  y: number;
  zoom: number;
  /** Radians, clockwise. */
  rotation: number;
}
