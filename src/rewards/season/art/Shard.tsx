/*
 * Draws one of a few small polygons in the season's shard colours, chosen by index.
 */
import Svg, { Polygon } from 'react-native-svg';

import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';

/**
 * Points on a 12 by 12 grid. The index wraps around, so 7 gives the second shape again; it must be
 * a whole number from 0.
 */
const SHAPES = [
  '1,2 10,1 7,11',
  '2,1 11,5 8,11 1,8',
  '6,1 11,10 1,9',
  '1,4 7,1 11,7 4,11',
  '3,1 9,3 10,11 2,9',
  '1,1 11,4 5,11',
];

/** A fragment of a broken sphere. */
export const Shard = ({ index, size, pal }: { index: number; size: number; pal: SeasonPalette }) => (
  <Svg width={size} height={size} viewBox="0 0 12 12">
    <Polygon
      points={SHAPES[index % SHAPES.length]}
      fill={pal.shard}
      stroke={pal.shardEdge}
      strokeWidth={0.8}
      opacity={0.92}
    />
  </Svg>
);
