import { clamp, range, sumBy } from 'es-toolkit';

/** Rows for red, green, blue and alpha, each of four coefficients and an offset in units of 0 to 1. */
export type ColorMatrix = number[];
export type Channels = [red: number, green: number, blue: number];

const LUMA: Channels = [0.2126, 0.7152, 0.0722];
const ALPHA_ROW = [0, 0, 0, 1, 0];
const IDENTITY_TOLERANCE = 0.0001;

export const unit = (value: number) => clamp(value, 0, 1);
export const luminanceOf = ([r, g, b]: Channels) => LUMA[0] * r + LUMA[1] * g + LUMA[2] * b;
export const byChannel = (valueOf: (channel: 0 | 1 | 2) => number): Channels => [
  valueOf(0),
  valueOf(1),
  valueOf(2),
];
export const cellOf = (matrix: ColorMatrix, row: number, column: number) => matrix[row * 5 + column] ?? 0;

/** A matrix that leaves alpha alone. A row holds the coefficients of red, green and blue, then an offset. */
export const fromRows = (...rows: number[][]): ColorMatrix => [
  ...rows.flatMap(([r = 0, g = 0, b = 0, offset = 0]) => [r, g, b, 0, offset]),
  ...ALPHA_ROW,
];

export const diagonal = ([r, g, b]: Channels, offsets: Channels = [0, 0, 0]) =>
  fromRows([r, 0, 0, offsets[0]], [0, g, 0, offsets[1]], [0, 0, b, offsets[2]]);

/** Treats the three channels alike. */
export const levels = (gain: number, offset: number) =>
  diagonal([gain, gain, gain], [offset, offset, offset]);

/** A factor of 0 gives the grey of these weights, and 1 changes nothing. */
export function saturate(factor: number, weights: Channels): ColorMatrix {
  const row = (own: number) =>
    byChannel((channel) => weights[channel] * (1 - factor) + (channel === own ? factor : 0));
  return fromRows(row(0), row(1), row(2));
}

export const IDENTITY = levels(1, 0);
export const SEPIA = fromRows([0.393, 0.769, 0.189], [0.349, 0.686, 0.168], [0.272, 0.534, 0.131]);

export const brightnessM = (v: number) => levels(1, 0.25 * v);
export const contrastM = (v: number) => levels(1 + v, -0.5 * v);
export const saturationM = (v: number) => saturate(Math.max(0, 1 + v), LUMA);
export const warmthM = (v: number) =>
  diagonal([1 + 0.12 * v, 1 + 0.03 * v, 1 - 0.12 * v], [0.02 * v, 0, -0.02 * v]);
export const tintM = (v: number) => diagonal([1 + 0.04 * v, 1 - 0.1 * v, 1 + 0.04 * v]);
export const fadeM = (v: number) => levels(1 - 0.22 * v, 0.1 * v);

/** Applies `b` first and then `a`. */
export function compose(a: ColorMatrix, b: ColorMatrix): ColorMatrix {
  return range(4).flatMap((row) =>
    range(5).map(
      (column) =>
        sumBy(range(4), (k) => cellOf(a, row, k) * cellOf(b, k, column)) +
        (column === 4 ? cellOf(a, row, 4) : 0),
    ),
  );
}

/** Applies the matrices in the order given. */
export const composeAll = (...matrices: ColorMatrix[]) =>
  matrices.reduce((before, next) => compose(next, before), IDENTITY);

export const mix = (a: number[], b: number[], share: number) =>
  a.map((from, index) => from + ((b[index] ?? from) - from) * share);

export const isIdentity = (matrix: ColorMatrix, eps = IDENTITY_TOLERANCE) =>
  IDENTITY.every((value, index) => Math.abs((matrix[index] ?? 0) - value) < eps);

/** The colour counts as opaque, so the alpha column acts as one more offset. */
export const applyMatrix = (m: ColorMatrix, [r, g, b]: Channels) =>
  byChannel((row) =>
    unit(
      cellOf(m, row, 0) * r +
        cellOf(m, row, 1) * g +
        cellOf(m, row, 2) * b +
        cellOf(m, row, 3) +
        cellOf(m, row, 4),
    ),
  );
