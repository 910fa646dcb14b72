/*
 * Draws one bar for each value, above or below the zero line, with names underneath. `ChartFrame`
 * hands over the plot once its width is known, and both scales are built from that. The bars get
 * their centres first and the names are thinned out afterwards, so a name that stays still stands
 * under its own bar.
 */
import { scaleBand } from 'd3-scale';
import { Rect } from 'react-native-svg';

import { P } from '@/ui/theme/P';

import { AxisLabel } from './AxisLabel';
import { ChartFrame } from './ChartFrame';
import { thinOut } from './thinOut';
import { ValueAxis } from './ValueAxis';
import { valueScale } from './valueScale';

const BAR_WIDTH = 18;
const LABEL_WIDTH = 34;

interface Props {
  label: string;
  bars: readonly { name: string; value: number }[];
}

export function BarChart({ label, bars }: Props) {
  return (
    <ChartFrame label={label}>
      {(plot) => {
        // Two bars may have the same name, so each goes by its place.
        const x = scaleBand(bars.keys(), [plot.left, plot.right]);
        const y = valueScale(
          bars.map(({ value }) => value),
          plot,
        );
        // Six bars on a plot 300 wide have bands of 50 and get the full 18. Thirty bars have bands
        // of 10 and get 8, which leaves a gap between them.
        const width = Math.min(BAR_WIDTH, x.bandwidth() * 0.8);
        const placed = bars.map((bar, place) => ({
          ...bar,
          place,
          center: (x(place) ?? 0) + x.bandwidth() / 2,
        }));

        return (
          <>
            <ValueAxis plot={plot} scale={y} />
            {placed.map(({ place, value, center }) => (
              <Rect
                key={place}
                x={center - width / 2}
                y={Math.min(y(value), y(0))}
                width={width}
                height={Math.abs(y(0) - y(value))}
                fill={P.yellow}
                stroke={P.edge}
                strokeWidth={2}
              />
            ))}
            {thinOut(placed, plot.right - plot.left, LABEL_WIDTH).map(({ place, name, center }) => (
              <AxisLabel key={place} x={center} y={plot.bottom + 18}>
                {name}
              </AxisLabel>
            ))}
          </>
        );
      }}
    </ChartFrame>
  );
}
