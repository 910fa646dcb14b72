/*
 * Draws a crystal ball on its stand, coloured by the season's palette. The stand is painted first
 * and the glass over it, so the ball, which reaches down to 86, covers the upper edge of the
 * plinth at 84. Leaving out the glass group gives the bare stand in the same place, so a swap on
 * bursting does not shift the layout.
 */
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

import type { SphereArtProps } from './SphereArt';
import { useSvgId } from './useSvgId';

export function CrystalBall({ size, pal, baseOnly }: SphereArtProps) {
  // Two gradients need two ids, hence two hook calls. The fills below refer to them as url(#id),
  // so a repeated id could bring in another drawing's colours.
  const [glass, metal] = [useSvgId('cb'), useSvgId('cbm')];
  return (
    <Svg width={size} height={size * 1.1} viewBox="0 0 100 110">
      <Defs>
        <RadialGradient id={glass} cx="38%" cy="32%" r="70%">
          <Stop offset="0" stopColor={pal.glassLight} />
          <Stop offset="0.55" stopColor={pal.glassMid} />
          <Stop offset="1" stopColor={pal.glassDark} />
        </RadialGradient>
        <LinearGradient id={metal} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={pal.metal} />
          <Stop offset="1" stopColor={pal.metalDark} />
        </LinearGradient>
      </Defs>
      <Path d="M32 88H68L78 108H22Z" fill={`url(#${metal})`} stroke={pal.cabinetEdge} strokeWidth={2} />
      <Path
        d="M30 84H70A4 4 0 0 1 70 92H30A4 4 0 0 1 30 84Z"
        fill={pal.metal}
        stroke={pal.cabinetEdge}
        strokeWidth={2}
      />
      {!baseOnly && (
        <>
          <Circle cx={50} cy={46} r={40} fill={`url(#${glass})`} stroke={pal.cabinetEdge} strokeWidth={2.5} />
          <Path
            d="M18 54C32 40 42 66 56 54S76 44 83 50"
            fill="none"
            stroke="#FFFFFF"
            strokeWidth={5}
            strokeLinecap="round"
            opacity={0.25}
          />
          <Ellipse
            cx={36}
            cy={28}
            rx={12}
            ry={7}
            fill="#FFFFFF"
            opacity={0.75}
            transform="rotate(-30 36 28)"
          />
          <Circle cx={62} cy={66} r={3} fill="#FFFFFF" opacity={0.6} />
        </>
      )}
    </Svg>
  );
}
