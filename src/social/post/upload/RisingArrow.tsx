/*
 * Loops an arrow that fades in while rising, then fades out as it drifts a little further.
 */
import { Easing, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { Icon } from '@/ui/icons/Icon';
import { useLoop } from '@/ui/motion/useLoop';
import { AnimatedView } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const RISE = [
  { to: 0, ms: 0 },
  { to: 1, ms: 900, easing: Easing.out(Easing.quad) },
];
const OVERSHOOT = 4;

/** `reach` is how far below its place it starts. */
export function RisingArrow({ size, reach }: { size: number; reach: number }) {
  const course = useLoop(RISE);
  // With a `reach` of 8 it starts 8 below its place, is 8 above at 0.7 of the course and ends 12
  // above. It is transparent at both ends, which hides the jump back.
  const rising = useAnimatedStyle(() => ({
    opacity: interpolate(course.get(), [0, 0.15, 0.7, 1], [0, 1, 1, 0]),
    transform: [{ translateY: interpolate(course.get(), [0, 0.7, 1], [reach, -reach, -reach - OVERSHOOT]) }],
  }));
  return (
    <AnimatedView style={rising}>
      <Icon name="arrow-up" size={size} color={P.white} />
    </AnimatedView>
  );
}
