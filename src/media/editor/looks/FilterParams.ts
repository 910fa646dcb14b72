import { mapValues } from 'es-toolkit';

import { readNumber, readRecord, readText } from '@/lib/read';

import {
  IDENTITY,
  brightnessM,
  compose,
  composeAll,
  contrastM,
  fadeM,
  isIdentity,
  mix,
  saturationM,
  tintM,
  type ColorMatrix,
  unit,
  warmthM,
} from './colorMatrix';

/** The member's settings. Intensity, vignette and grain run from 0 to 1, the others from -1 to 1. */
export const DEFAULT_FILTER = {
  preset: 'original',
  intensity: 1,
  brightness: 0,
  contrast: 0,
  saturation: 0,
  warmth: 0,
  tint: 0,
  fade: 0,
  vignette: 0,
  highlights: 0,
  shadows: 0,
  grain: 0,
};

export type FilterParams = typeof DEFAULT_FILTER;
export type Setting = Exclude<keyof FilterParams, 'preset'>;

export function readFilterParams(value: unknown): FilterParams {
  const raw = readRecord(value);
  const { preset, ...amounts } = DEFAULT_FILTER;
  return {
    preset: readText(raw.preset) ?? preset,
    ...mapValues(amounts, (usual, name) => readNumber(raw[name]) ?? usual),
  };
}

export const adjustMatrix = (params: FilterParams) =>
  composeAll(
    brightnessM(params.brightness),
    contrastM(params.contrast),
    saturationM(params.saturation),
    warmthM(params.warmth),
    tintM(params.tint),
    fadeM(params.fade),
  );

/** A look's matrix, weakened by the intensity, and then the adjustments. */
export const buildMatrix = (params: FilterParams, presetMatrix = IDENTITY) =>
  compose(adjustMatrix(params), mix(IDENTITY, presetMatrix, unit(params.intensity)));

/** Looks at the matrix and the vignette only. `isNeutralLook` also sees curves and tones. */
export const isNeutral = (params: FilterParams, presetMatrix: ColorMatrix) =>
  isIdentity(buildMatrix(params, presetMatrix)) && params.vignette < 0.01;
