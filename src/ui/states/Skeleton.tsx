/*
 * Draws a placeholder block whose background fades between two colours, and stays plain where the
 * device asks for reduced motion.
 */
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { css, useReducedMotion } from 'react-native-reanimated';

import { AnimatedView } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

/**
 * `alternate` runs every second pass backwards, so the colour does not jump: there and back takes
 * 1800 ms.
 */
const SHIMMER = {
  animationName: css.keyframes({
    from: { backgroundColor: P.surfaceAlt },
    to: { backgroundColor: withAlpha(P.edge, 0.7) },
  }),
  animationDuration: 900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

interface Props {
  width?: DimensionValue;
  height?: DimensionValue;
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A shimmering block in the shape of what is loading. */
export function Skeleton({ width = '100%', height = 14, radius = 8, style }: Props) {
  // When still, the block keeps the static background, which is also the shimmer's first colour.
  const isStill = useReducedMotion();
  return (
    <AnimatedView
      aria-hidden
      style={[
        { width, height, borderRadius: radius, backgroundColor: P.surfaceAlt },
        style,
        !isStill && SHIMMER,
      ]}
    />
  );
}
