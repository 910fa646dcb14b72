/*
 * Turns time and value pairs into SVG paths for the line and its area, along with the placed
 * ticks. All three use the same scales, so they line up.
 */
import { scaleLinear } from 'd3-scale';
import { area, curveNatural, line } from 'd3-shape';

import type { ChartPoint } from '@/core/format/getFilteredChartData';

const HEADROOM = 0.02;
const TICK_COUNT = 4;

interface Plot {
  width: number;
  top: number;
  bottom: number;
}

/** The SVG paths and the ticks of an area chart whose y axis always holds 0. */
export function plotSeries(series: readonly ChartPoint[], { width, top, bottom }: Plot) {
  // One point alone would draw nothing.
  const points: readonly ChartPoint[] = series.length === 1 ? [...series, [0, 0]] : series;
  const times = points.map(([time]) => time);
  const values = points.map(([, value]) => value);
  const [low, high] = [Math.min(0, ...values), Math.max(0, ...values)];

  const x = scaleLinear([Math.min(...times), Math.max(...times)], [0, width]);
  // The range runs from bottom to top because y grows downwards in SVG. Values from 0 to 100 get a
  // domain up to 102; if all are 0, `|| 1` makes it 0 to 1 instead of an empty span.
  const y = scaleLinear([low, high + ((high - low) * HEADROOM || 1)], [bottom, top]);
  const placed = points.map(([time, value]): [number, number] => [x(time), y(value)]);

  return {
    line: line().curve(curveNatural)(placed) ?? '',
    area: area().curve(curveNatural).y0(y(0))(placed) ?? '',
    ticks: y.ticks(TICK_COUNT).map((value) => ({ label: `$${value}`, y: y(value) })),
  };
}
