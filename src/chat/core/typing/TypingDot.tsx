/*
 * Animates one dot of the typing bubble in an endless loop of rising, falling and resting. A
 * single shared value from 0 to 1 drives both height and opacity, so the two stay in step.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { AnimatedView, StyleSheet } from '@/ui/primitives';

const HALF_HOP_MS = 280;
const REST_MS = 480;
const HOP_HEIGHT = 6;
const REST_OPACITY = 0.45;

export function TypingDot({ offsetMs, color }: { offsetMs: number; color: string }) {
  const lift = useSharedValue(0);

  useEffect(() => {
    // The offset is taken off the rest again, so every dot's cycle lasts 1040 ms and the wave
    // never drifts. An offset of 160 gives 160 + 280 + 280 + 320.
    const hop = withSequence(
      withDelay(offsetMs, withTiming(1, { duration: HALF_HOP_MS, easing: Easing.out(Easing.quad) })),
      withTiming(0, { duration: HALF_HOP_MS, easing: Easing.in(Easing.quad) }),
      withTiming(0, { duration: REST_MS - offsetMs }),
    );
    lift.set(withRepeat(hop, -1));
    // The repeat has no end of its own, so it must be cancelled on unmount or before a new offset
    // starts another.
    return () => cancelAnimation(lift);
  }, [lift, offsetMs]);

  const motion = useAnimatedStyle(() => ({
    opacity: REST_OPACITY + (1 - REST_OPACITY) * lift.get(),
    transform: [{ translateY: -HOP_HEIGHT * lift.get() }],
  }));

  return <AnimatedView style={[styles.dot, { backgroundColor: color }, motion]} />;
}

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4 } });
