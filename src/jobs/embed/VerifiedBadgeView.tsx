/*
 * Draws a white check on a disc, with the gradients and box shadow of the shared frame. The face
 * has a radius of 43 in a rim of 50, so a ring of 7 stays visible, and the check is drawn twice:
 * dark and slightly shifted below the gloss, then white on top.
 */
import { Circle, Polyline } from 'react-native-svg';

import { BadgeFrame, SHADE } from './BadgeFrame';

const CHECK = {
  points: '30,51 44,65 72,35',
  fill: 'none',
  strokeWidth: 9,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** The round mark of what a review has verified. */
export const VerifiedBadgeView = ({ size = 18 }: { size?: number }) => (
  <BadgeFrame size={size} corner={0.5} gloss={0.3}>
    {({ rim, face, gloss }) => (
      <>
        <Circle cx={50} cy={50} r={50} fill={rim} />
        <Circle cx={50} cy={50} r={43} fill={face} />
        <Polyline {...CHECK} stroke={SHADE} strokeOpacity={0.45} transform="translate(1.4 1.8)" />
        <Circle cx={50} cy={50} r={43} fill={gloss} />
        <Polyline {...CHECK} stroke="#FFFFFF" />
      </>
    )}
  </BadgeFrame>
);
