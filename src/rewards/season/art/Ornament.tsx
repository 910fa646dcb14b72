/*
 * Draws a Christmas bauble with a ring, a cap and a patterned band, coloured by the season's
 * palette. The order of painting matters: the glass goes over the ring, and the cap comes last so
 * that it closes the top of the glass, which starts at 22 where the cap ends. Without the glass,
 * ring and cap remain in the same place.
 */
import Svg, { Circle, Defs, Ellipse, Path, RadialGradient, Rect, Stop } from 'react-native-svg';

import type { SphereArtProps } from './SphereArt';
import { useSvgId } from './useSvgId';

/**
 * The height of 1.1 times the size matches the 100 by 110 grid, so nothing is squeezed or padded.
 * The band ends at 11.5 and 88.5, just inside the ball's edge at those heights.
 */
export function Ornament({ size, pal, baseOnly }: SphereArtProps) {
  const glass = useSvgId('or');
  return (
    <Svg width={size} height={size * 1.1} viewBox="0 0 100 110">
      <Defs>
        <RadialGradient id={glass} cx="38%" cy="36%" r="70%">
          <Stop offset="0" stopColor={pal.glassLight} />
          <Stop offset="0.5" stopColor={pal.glassMid} />
          <Stop offset="1" stopColor={pal.glassDark} />
        </RadialGradient>
      </Defs>
      <Circle cx={50} cy={6} r={4} fill="none" stroke={pal.metal} strokeWidth={2.5} />
      {!baseOnly && (
        <>
          <Circle cx={50} cy={62} r={40} fill={`url(#${glass})`} stroke={pal.cabinetEdge} strokeWidth={2.5} />
          <Path d="M11.5 54Q50 64 88.5 54V70Q50 80 11.5 70Z" fill={pal.metal} opacity={0.95} />
          <Path
            d="M13 63L22 60L31 71L40 63L50 73L60 63L69 71L78 60L87 63"
            fill="none"
            stroke={pal.metalDark}
            strokeWidth={2.5}
            strokeLinejoin="round"
          />
          <Ellipse
            cx={36}
            cy={44}
            rx={11}
            ry={6}
            fill="#FFFFFF"
            opacity={0.7}
            transform="rotate(-30 36 44)"
          />
          <Circle cx={66} cy={86} r={2.5} fill="#FFFFFF" opacity={0.6} />
        </>
      )}
      <Rect
        x={40}
        y={10}
        width={20}
        height={12}
        rx={3}
        fill={pal.metal}
        stroke={pal.cabinetEdge}
        strokeWidth={2}
      />
      <Path d="M45 12V20M55 12V20" stroke={pal.metalDark} strokeWidth={1.5} />
    </Svg>
  );
}
