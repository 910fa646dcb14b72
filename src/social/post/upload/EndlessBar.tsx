/*
 * Draws a striped progress bar whose segment sweeps across again and again, for work with no known
 * share done. The measured width sets both the segment's size and the length of its course.
 */
import { range } from 'es-toolkit';
import { useState } from 'react';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { FORWARD } from '@/ui/list/usePager';
import { QUAD, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * The step of 0 ms puts the course back at its start before the next sweep.
 */
const SWEEP = [
  { to: 0, ms: 0 },
  { to: 1, ms: 1300, easing: QUAD },
];
const STRIPES = range(24);

export function EndlessBar({ label }: { label: string }) {
  const [width, setWidth] = useState(0);
  // A bar 300 wide gets a segment of 105, and one 100 wide gets the minimum of 40 instead of 35.
  const segmentWidth = Math.max(40, width * 0.35);
  const course = useLoop(SWEEP);
  // The course runs from one segment's width outside the bar to the bar's full width, so the jump
  // back happens out of sight. `FORWARD` sets its direction.
  const sweeping = useAnimatedStyle(() => ({
    transform: [{ translateX: -FORWARD * interpolate(course.get(), [0, 1], [-segmentWidth, width]) }],
  }));

  return (
    <View
      role="progressbar"
      aria-label={label}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.bar}
    >
      {STRIPES.map((stripe) => (
        <View key={stripe} style={styles.stripe} />
      ))}
      {width > 0 && <AnimatedView style={[styles.segment, { width: segmentWidth }, sweeping]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 8,
    flexDirection: 'row',
    justifyContent: 'space-around',
    marginVertical: 4,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: P.yellow,
  },
  stripe: { width: 2, opacity: 0.15, backgroundColor: P.black, transform: [{ rotate: '25deg' }] },
  segment: { position: 'absolute', top: 0, bottom: 0, start: 0, borderRadius: 4, backgroundColor: P.red },
});
