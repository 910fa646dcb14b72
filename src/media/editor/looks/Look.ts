/*
 * Joins a preset and the member's settings into a `Look`, and computes what that look does to a
 * single colour. `applyLook` is the core: the neutral check runs it on a few samples, and the cube
 * export on a whole grid. `isValidLook` checks the shape of a value not known to be a look.
 */
import { range } from 'es-toolkit';

import { readRecord } from '@/lib/read';

import { applyMatrix, byChannel, luminanceOf, type Channels, type ColorMatrix, unit } from './colorMatrix';
import { presetById } from './FILTER_PRESETS';
import { type FilterParams, adjustMatrix } from './FilterParams';
import type { Toning } from './LookPreset';
import { evalCurve } from './toneCurve';

/** A preset with the member's settings: the form in which a look is drawn and stored. */
export interface Look extends Toning {
  /** The preset's matrix, at full strength. */
  m: ColorMatrix;
  /** The member's adjustments. */
  a: ColorMatrix;
  intensity: number;
  hiAmt: number;
  shAmt: number;
}

/**
 * Below one step of an 8-bit channel, which is 1/255 or about 0.0039.
 */
const NEUTRAL_TOLERANCE = 0.002;
/**
 * Greys alone would not do, as a change of saturation leaves them as they are.
 */
const SAMPLES: Channels[] = [
  [0, 0, 0],
  [1, 1, 1],
  [0.5, 0.5, 0.5],
  [0.2, 0.6, 0.9],
  [0.9, 0.3, 0.1],
  [0.1, 0.8, 0.3],
  [0.7, 0.7, 0.2],
];
/**
 * The number of values each list must have for `isValidLook`.
 */
const LIST_LENGTHS = { m: 20, a: 20, cm: 9, cr: 9, cg: 9, cb: 9, sh: 3, hi: 3 };
const AMOUNTS = ['split', 'balance', 'intensity', 'hiAmt', 'shAmt'];

export function buildLook(params: FilterParams, preset = presetById(params.preset)): Look {
  const { matrix, cm, cr, cg, cb, sh, hi, split, balance } = preset;
  return {
    m: matrix,
    a: adjustMatrix(params),
    cm,
    cr,
    cg,
    cb,
    sh,
    hi,
    split,
    balance,
    intensity: unit(params.intensity),
    hiAmt: params.highlights,
    shAmt: params.shadows,
  };
}

function splitTone({ split, balance, sh, hi }: Look, color: Channels): Channels {
  if (split <= 0) return color;
  const light = luminanceOf(color);
  // Shadows are tinted most at black and highlights at white, and `balance` shifts the strength
  // between the two. A tint value of 0.5 leaves its channel alone.
  const shadow = split * (1 - light) ** 2 * (1 - balance);
  const highlight = split * light ** 2 * (1 + balance);
  return byChannel((c) => unit(color[c] + (sh[c] - 0.5) * shadow + (hi[c] - 0.5) * highlight));
}

/** One colour through a look. The shader in `lookEffect` takes the same steps for every pixel. */
export function applyLook(look: Look, ...input: Channels): Channels {
  const mixed = applyMatrix(look.m, input);
  const curves = [look.cr, look.cg, look.cb] as const;
  // Each channel goes through its own curve first and then through the shared `cm`.
  const toned = splitTone(
    look,
    byChannel((c) => evalCurve(look.cm, evalCurve(curves[c], mixed[c]))),
  );
  // The intensity weakens the preset before the adjustments come in, so these keep their full
  // strength even at intensity 0.
  const weakened = byChannel((c) => input[c] + (toned[c] - input[c]) * unit(look.intensity));
  const adjusted = applyMatrix(look.a, weakened);
  const light = luminanceOf(adjusted);
  // With `shAmt` at 0.5 and `hiAmt` at 0, a light of 0 is lifted by 0.15, and a light of 0.5 by
  // only 0.0375.
  const lift = 0.3 * look.shAmt * (1 - light) ** 2 + 0.3 * look.hiAmt * light ** 2;
  return byChannel((c) => unit(adjusted[c] + lift));
}

/**
 * Judged by the colours that come out, whatever the preset's id. Vignette and grain are not part
 * of a look, so `filterOf` tests them separately.
 */
export function isNeutralLook(look: Look): boolean {
  return SAMPLES.every((sample) => {
    const output = applyLook(look, ...sample);
    return Math.max(...byChannel((c) => Math.abs(output[c] - sample[c]))) < NEUTRAL_TOLERANCE;
  });
}

export function isValidLook(value: unknown): value is Look {
  const raw = readRecord(value);
  // `Number.isFinite` also turns down NaN and numbers written as text.
  const hasNumbers = (list: unknown, length: number) =>
    Array.isArray(list) && list.length === length && list.every(Number.isFinite);
  return (
    Object.entries(LIST_LENGTHS).every(([name, length]) => hasNumbers(raw[name], length)) &&
    AMOUNTS.every((name) => Number.isFinite(raw[name]))
  );
}

/** The look as a 3D lookup table in the cube text format. */
export function buildLookCube(look: Look, size = 33): string {
  // A size of 33 gives steps of 1/32 and 35,937 rows. The size must be at least 2, or the division
  // is by zero.
  const steps = range(size).map((step) => step / (size - 1));
  const rowOf = (...color: Channels) =>
    applyLook(look, ...color)
      .map((value) => value.toFixed(6))
      .join(' ');
  // Red has to change fastest and blue slowest, the order in which the cube format reads its rows.
  const rows = steps.flatMap((b) => steps.flatMap((g) => steps.map((r) => rowOf(r, g, b))));
  return [`LUT_3D_SIZE ${size}`, 'DOMAIN_MIN 0 0 0', 'DOMAIN_MAX 1 1 1', ...rows, ''].join('\n');
}
