/*
 * Draws values as a line over time, above a row of dates. `ChartFrame` supplies the plot, from
 * which a time scale and a value scale are made, and grid, dates, line and dot are all placed by
 * these two. A single point has no line to show, so it becomes a dot, which d3 puts in the middle
 * because its time scale then spans no time.
 */
import { scaleTime } from 'd3-scale';
import { curveLinear, curveMonotoneX, line } from 'd3-shape';
import { Circle, Path } from 'react-native-svg';

import { phoneDate } from '@/core/format/phoneDates';

import { AxisLabel } from './AxisLabel';
import { ChartFrame } from './ChartFrame';
import { thinOut } from './thinOut';
import { ValueAxis } from './ValueAxis';
import { valueScale } from './valueScale';

const LABEL_WIDTH = 72;
const TICKS = 4;

export interface TimePoint {
  /** In milliseconds. */
  time: number;
  value: number;
}

interface Props {
  label: string;
  points: readonly TimePoint[];
  color: string;
  /** Rounds the line, and dates the points themselves in place of even steps. */
  isSmooth?: boolean;
  /** Free room at both ends of the line. */
  inset?: number;
}

/** A line over time. */
export function TimeChart({ label, points, color, isSmooth = false, inset = 0 }: Props) {
  const times = points.map(({ time }) => time);

  return (
    <ChartFrame label={label}>
      {(plot) => {
        // The inset narrows the line and its dates, while the grid keeps the whole plot. From 50
        // to 350 with an inset of 20, the line runs from 70 to 330.
        const [start, end] = [plot.left + inset, plot.right - inset];
        const x = scaleTime([Math.min(...times), Math.max(...times)], [start, end]);
        const y = valueScale(
          points.map(({ value }) => value),
          plot,
        );
        // A curve that swings past its points would show sales below zero.
        const path = line<TimePoint>(
          ({ time }) => x(time),
          ({ value }) => y(value),
        ).curve(isSmooth ? curveMonotoneX : curveLinear);
        // Undefined when there are no points, which the check before the dot relies on.
        const [only] = points;
        const ticks = isSmooth || points.length === 1 ? times : x.ticks(TICKS).map(Number);

        return (
          <>
            <ValueAxis plot={plot} scale={y} />
            {thinOut(ticks, end - start, LABEL_WIDTH).map((time) => (
              <AxisLabel key={time} x={x(time)} y={plot.bottom + 18}>
                {phoneDate(time)}
              </AxisLabel>
            ))}
            <Path d={path(points) ?? ''} fill="none" stroke={color} strokeWidth={2} />
            {only && points.length === 1 && (
              <Circle cx={x(only.time)} cy={y(only.value)} r={4} fill={color} />
            )}
          </>
        );
      }}
    </ChartFrame>
  );
}
