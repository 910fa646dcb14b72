/*
 * Draws a horizontal line across the plot for each round value of the scale, with the number to
 * its left.
 */
import type { ScaleLinear } from 'd3-scale';
import { G, Line } from 'react-native-svg';

import { P } from '@/ui/theme/P';

import { AxisLabel } from './AxisLabel';
import type { Plot } from './ChartFrame';

/**
 * A wish rather than a count: d3 picks round steps near it. Ticks and format must be given the
 * same number, or the decimals may not suit the steps.
 */
const LINES = 4;

/** The grid, with the value of each of its lines. */
export function ValueAxis({ plot, scale }: { plot: Plot; scale: ScaleLinear<number, number> }) {
  const format = scale.tickFormat(LINES);
  return scale.ticks(LINES).map((value) => (
    <G key={value}>
      <Line x1={plot.left} x2={plot.right} y1={scale(value)} y2={scale(value)} stroke={P.line} />
      <AxisLabel anchor="end" x={plot.left - 6} y={scale(value) + 3}>
        {format(value)}
      </AxisLabel>
    </G>
  ));
}
