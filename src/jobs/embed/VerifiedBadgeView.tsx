import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Polyline, Stop } from 'react-native-svg';

import { BadgeFrame, FACE, Gloss, RIM, SHADE } from './BadgeFrame';

const CHECK = {
  points: '30,51 44,65 72,35',
  fill: 'none',
  strokeWidth: 9,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** The round mark of what a review has verified. */
export function VerifiedBadgeView({ size = 18 }: { size?: number }) {
  const [rim, face, gloss] = [useId(), useId(), useId()];

  return (
    <BadgeFrame size={size} corner={0.5}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100">
        <Defs>
          <LinearGradient id={rim} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={RIM[0]} />
            <Stop offset="1" stopColor={RIM[1]} />
          </LinearGradient>
          <LinearGradient id={face} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={FACE[0]} />
            <Stop offset="1" stopColor={FACE[1]} />
          </LinearGradient>
          <Gloss id={gloss} opacity={0.3} />
        </Defs>
        <Circle cx={50} cy={50} r={50} fill={`url(#${rim})`} />
        <Circle cx={50} cy={50} r={43} fill={`url(#${face})`} />
        <Polyline {...CHECK} stroke={SHADE} strokeOpacity={0.45} transform="translate(1.4 1.8)" />
        <Circle cx={50} cy={50} r={43} fill={`url(#${gloss})`} />
        <Polyline {...CHECK} stroke="#FFFFFF" />
      </Svg>
    </BadgeFrame>
  );
}
