/*
 * Paints one stroke as one or more lines along the same path, stacked to give each tool its look.
 * Points and size are scaled to the canvas here, so a drawing fits whatever size it is shown at.
 */
import { memo } from 'react';
import { Path } from 'react-native-svg';

import { strokePath, type CanvasSize, type DrawStroke } from './strokes';

interface Pass {
  opacity: number;
  /**
   * Multiplies the stroke's base width. It also serves as the React key, so it must differ between
   * the passes of one tool.
   */
  widthFactor: number;
  cap?: 'square';
  /**
   * Replaces the stroke's own colour, as in the white core of neon.
   */
  color?: string;
}

/**
 * Also the fallback for a tool without an entry in the map.
 */
const PEN: Pass[] = [{ opacity: 1, widthFactor: 1 }];

/** From bottom to top. */
const PASSES = new Map<string, Pass[]>([
  ['marker', [{ opacity: 0.42, widthFactor: 2.6, cap: 'square' }]],
  [
    'neon',
    [
      { opacity: 0.25, widthFactor: 3.4 },
      { opacity: 0.6, widthFactor: 1.8 },
      { opacity: 1, widthFactor: 0.6, color: '#FFFFFF' },
    ],
  ],
]);

// Memoised by hand: the compiler does not keep the items of a list, and a drawing can hold hundreds.
export const StrokeView = memo(function StrokeView({
  stroke,
  width,
  height,
}: CanvasSize & { stroke: DrawStroke }) {
  const path = strokePath(stroke.pts, width, height);
  // A size of 0.01 on a canvas 360 wide gives 3.6, and a marker then paints 9.36. The minimum of 1
  // applies before the factor.
  const baseWidth = Math.max(1, stroke.size * width);
  return (PASSES.get(stroke.tool) ?? PEN).map(({ opacity, widthFactor, cap, color }) => (
    <Path
      key={widthFactor}
      d={path}
      fill="none"
      stroke={color ?? stroke.color}
      strokeOpacity={opacity}
      strokeWidth={baseWidth * widthFactor}
      strokeLinecap={cap ?? 'round'}
      strokeLinejoin="round"
    />
  ));
});
