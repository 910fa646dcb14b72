/*
 * Runs a look on the graphics processor: one shader, compiled on first use and then shared, and a
 * function that lays a `Look` out as its uniforms. The shader divides the colour by its alpha
 * before the maths and multiplies it back at the end, as the pixels come premultiplied. Its order
 * is matrix `m`, curves, split tone, mix by intensity, matrix `a`, shadows and highlights, then
 * grain.
 */
import { Skia, type SkRuntimeEffect } from '@shopify/react-native-skia';

import { type ColorMatrix, byChannel, cellOf } from '@/media/editor/looks/colorMatrix';
import type { Look } from '@/media/editor/looks/Look';

/**
 * A picture 720 wide gets grain cells of 720 / 360 = 2. Below a width of 360 the cell stays at 1.
 */
const GRAIN_CELLS_ACROSS = 360;

// A shader may index an array only by a constant, so a curve is summed over its eight segments.
const curveFunction = (name: string) => `
float ${name}At(float x) {
  float y = ${name}[0];
  for (int i = 0; i < 8; i++) y += (${name}[i + 1] - ${name}[i]) * saturate(x * 8.0 - float(i));
  return y;
}`;

/** `applyLook` for every pixel, and then the grain. */
const SOURCE = `
uniform shader image;
uniform float4 mR, mG, mB;
uniform float3 mO;
uniform float4 aR, aG, aB;
uniform float3 aO;
uniform float cm[9], cr[9], cg[9], cb[9];
uniform float3 sh, hi;
uniform float split, balance, intensity, hiAmt, shAmt, grain, gs;

const float3 LUMA = float3(0.2126, 0.7152, 0.0722);
${['cm', 'cr', 'cg', 'cb'].map(curveFunction).join('')}

float3 transform(float3 color, float4 r, float4 g, float4 b, float3 offset) {
  float4 opaque = float4(color, 1.0);
  return saturate(float3(dot(r, opaque), dot(g, opaque), dot(b, opaque)) + offset);
}

half4 main(float2 xy) {
  float4 pixel = image.eval(xy);
  if (pixel.a <= 0.0) return pixel;
  float3 source = saturate(pixel.rgb / pixel.a);

  float3 c = transform(source, mR, mG, mB, mO);
  c = float3(cmAt(crAt(c.r)), cmAt(cgAt(c.g)), cmAt(cbAt(c.b)));
  if (split > 0.0) {
    float l = dot(c, LUMA);
    c = saturate(c + split * ((sh - 0.5) * (1.0 - l) * (1.0 - l) * (1.0 - balance) + (hi - 0.5) * l * l * (1.0 + balance)));
  }
  c = transform(mix(source, c, saturate(intensity)), aR, aG, aB, aO);

  float light = dot(c, LUMA);
  c = saturate(c + 0.3 * shAmt * (1.0 - light) * (1.0 - light) + 0.3 * hiAmt * light * light);
  if (grain > 0.0) {
    float noise = fract(sin(dot(floor(xy / gs), float2(12.9898, 78.233))) * 43758.5453);
    c = saturate(c + (noise - 0.5) * grain * 0.22 * (1.0 - abs(light - 0.5)));
  }
  return half4(c * pixel.a, pixel.a);
}`;

let compiled: SkRuntimeEffect | null = null;

export function lookEffect(): SkRuntimeEffect {
  // `Make` gives null when the source does not compile. That null is not kept as a result, so the
  // next call tries again.
  compiled ??= Skia.RuntimeEffect.Make(SOURCE);
  if (!compiled) throw new Error('filter: shader non compilato');
  return compiled;
}

/**
 * A row has five cells but a `float4` holds four, so the offset travels apart. Row 1 gives cells 5
 * to 8 here, and cell 9 goes through `offsetsOf`.
 */
const coefficientsOf = (matrix: ColorMatrix, row: number) => matrix.slice(row * 5, row * 5 + 4);
const offsetsOf = (matrix: ColorMatrix) => byChannel((row) => cellOf(matrix, row, 4));

/**
 * The rest of the look is spread in under its own field names, which must equal the uniform names
 * in the shader. Renaming a field on one side alone breaks the link.
 */
export function lookUniforms({ m, a, ...toning }: Look, grain = 0, width = 400) {
  return {
    mR: coefficientsOf(m, 0),
    mG: coefficientsOf(m, 1),
    mB: coefficientsOf(m, 2),
    mO: offsetsOf(m),
    aR: coefficientsOf(a, 0),
    aG: coefficientsOf(a, 1),
    aB: coefficientsOf(a, 2),
    aO: offsetsOf(a),
    ...toning,
    grain,
    gs: Math.max(1, width / GRAIN_CELLS_ACROSS),
  };
}
