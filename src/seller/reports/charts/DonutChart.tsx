/*
 * Draws values as slices of a ring, in the order given, with colours that a legend can ask for by
 * the same place.
 */
import { arc, pie, type PieArcDatum } from 'd3-shape';
import Svg, { G, Path } from 'react-native-svg';

import { View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SIZE = 170;
const INNER_RADIUS = 20;
const SLICE_COLORS = [P.red, P.yellow, P.inkBg, P.mute, P.surfaceAlt];

/** The colours start over when there are more slices. */
export const sliceColor = (place: number) => SLICE_COLORS[place % SLICE_COLORS.length] ?? P.red;

/**
 * The radius of 84 leaves 1 at the edge for the outer half of the stroke.
 */
const slice = arc<PieArcDatum<number>>()
  .innerRadius(INNER_RADIUS)
  .outerRadius(SIZE / 2 - 1);

export function DonutChart({ label, values }: { label: string; values: readonly number[] }) {
  // Without `sort(null)`, d3 would number the slices by size, and `index` would no longer be the
  // place that `sliceColor` is asked for.
  const arcs = pie<number>().sort(null)([...values]);
  return (
    <View accessible role="img" aria-label={label} style={{ width: SIZE, height: SIZE }}>
      <Svg width={SIZE} height={SIZE}>
        <G x={SIZE / 2} y={SIZE / 2}>
          {arcs.map((datum) => (
            <Path
              key={datum.index}
              d={slice(datum) ?? ''}
              fill={sliceColor(datum.index)}
              stroke={P.edge}
              strokeWidth={2}
            />
          ))}
        </G>
      </Svg>
    </View>
  );
}
