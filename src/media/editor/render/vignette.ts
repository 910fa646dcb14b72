/*
 * Darkens a canvas towards its corners with a radial gradient, whose geometry is computed apart
 * from the drawing.
 */
import { type SkCanvas, Skia, TileMode } from '@shopify/react-native-skia';

export const MIN_VIGNETTE = 0.01;

/**
 * The radius reaches the corners: 500 for 800 by 600. Amount 1 starts darkening at 0.3 of it and
 * ends at 0.8 black; amount 0.5 gives 0.375 and 0.4.
 */
export const vignetteGradient = (width: number, height: number, amount: number) => ({
  c: { x: width / 2, y: height / 2 },
  r: Math.hypot(width, height) / 2,
  colors: ['rgba(0,0,0,0)', `rgba(0,0,0,${(0.8 * amount).toFixed(3)})`],
  positions: [0.45 - 0.15 * amount, 1],
});

export function drawVignette(canvas: SkCanvas, width: number, height: number, amount: number): void {
  if (amount < MIN_VIGNETTE) return;
  const { c, r, colors, positions } = vignetteGradient(width, height, amount);
  const paint = Skia.Paint();
  paint.setShader(
    Skia.Shader.MakeRadialGradient(
      c,
      r,
      colors.map((color) => Skia.Color(color)),
      positions,
      TileMode.Clamp,
    ),
  );
  canvas.drawPaint(paint);
}
