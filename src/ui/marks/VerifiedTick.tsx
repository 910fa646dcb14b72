/*
 * Draws a white tick on a coloured disc, with a faint shadow disc just right of and below it.
 * While `isPink()` holds, the first rainbow colour replaces `color`, even one the caller passed,
 * and the tick gets a thicker stroke.
 */
import Svg, { Circle, Polyline } from 'react-native-svg';

import { isPink, RAINBOW } from '@/ui/theme/pride';

const [BLUE] = RAINBOW;
// A long name beside it gives way, not the tick.
const KEEP_SIZE = { flexShrink: 0 };

export function VerifiedTick({ size = 16, color = '#DC001E' }: { size?: number; color?: string }) {
  return (
    <Svg
      role="img"
      accessibilityLabel="Verified"
      width={size}
      height={size}
      viewBox="0 0 21 21"
      style={KEEP_SIZE}
    >
      <Circle cx={10.5} cy={11} r={9.7} fill="#000000" opacity={0.28} />
      <Circle cx={10} cy={10} r={9.7} fill={isPink() ? BLUE : color} />
      <Polyline
        points="6,10.2 8.4,12.6 14,7"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={isPink() ? 2.2 : 1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
