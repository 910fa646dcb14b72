/*
 * Draws a treasure chest on a 48 by 48 grid, scaled to the requested size. Two independent
 * switches vary it: one swaps wood for gold, the other changes the lid and adds a glow.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';

interface Props {
  size: number;
  pal: SeasonPalette;
  /** The last stage's, which is golden. */
  big?: boolean;
  open?: boolean;
}

export function Chest({ size, pal, big, open }: Props) {
  // Spread into the lid and the body so that their outlines match.
  const edge = { stroke: pal.cabinetEdge, strokeWidth: 2 };
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48">
      <Path
        d={open ? 'M9 8H39L42 20H6Z' : 'M6 24V18C6 10 12 7 18 7H30C36 7 42 10 42 18V24Z'}
        fill={big ? '#F2C14E' : pal.woodTop}
        strokeLinejoin="round"
        {...edge}
      />
      <Rect x={6} y={22} width={36} height={20} rx={3} fill={big ? '#C98A1E' : pal.woodFront} {...edge} />
      <Path d="M13 22h4v20h-4zM31 22h4v20h-4z" fill={pal.metal} opacity={0.9} />
      <Rect x={20} y={19} width={8} height={10} rx={1.5} fill={pal.metal} />
      <Circle cx={24} cy={24} r={1.6} fill={pal.cabinetEdge} />
      {open && <Circle cx={24} cy={16} r={5} fill="#FFF3B0" opacity={0.8} />}
    </Svg>
  );
}
