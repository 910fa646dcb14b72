import { range } from 'es-toolkit';

import { unit } from './colorMatrix';

/** The curve's values at nine even steps from 0 to 1. It runs straight between them. */
export type ToneCurve = number[];
export type CurveShape = (x: number) => number;

const SEGMENTS = 8;

export const LINEAR9: ToneCurve = range(SEGMENTS + 1).map((step) => step / SEGMENTS);

/** Samples the shapes, applied in the order given. With none it is the identity. */
export const curveOf = (...shapes: CurveShape[]): ToneCurve =>
  LINEAR9.map((x) => unit(shapes.reduce((value, shape) => shape(value), x)));

export function evalCurve(curve: ToneCurve, x: number): number {
  const position = unit(x) * SEGMENTS;
  const index = Math.min(SEGMENTS - 1, Math.floor(position));
  const from = curve[index] ?? 0;
  return from + ((curve[index + 1] ?? from) - from) * (position - index);
}

/** Steepens the mid-tones. */
export const sCurve =
  (k: number): CurveShape =>
  (x) =>
    x - (k * Math.sin(2 * Math.PI * x)) / (2 * Math.PI);

/** Lifts black and lowers white. */
export const matte =
  (low: number, high = 1): CurveShape =>
  (x) =>
    low + (high - low) * x;

export const gamma =
  (power: number): CurveShape =>
  (x) =>
    x ** power;
