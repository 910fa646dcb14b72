/*
 * Turns a progress from 0 to 1 into opacity and scale; whoever passes the progress runs the
 * timing.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { AnimatedView } from '@/ui/primitives';

import type { Timing } from './usePresence';

export const ZOOM_TIMING: Timing = { enterMs: 200, exitMs: 140 };

interface Props {
  progress: SharedValue<number>;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Fades and grows into place. */
export function Zoom({ progress, children, style }: Props) {
  // Halfway, at 0.5, the scale is 0.92 + 0.04 = 0.96. This style comes last, so a caller's opacity
  // or transform is overridden.
  const zoom = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: 0.92 + 0.08 * progress.get() }],
  }));
  return <AnimatedView style={[style, zoom]}>{children}</AnimatedView>;
}
