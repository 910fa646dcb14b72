/*
 * Provides three animated spiders around the same `SpiderGlyph`: one that bobs in place, one that
 * swings on a thread and one that drops and climbs back. The two with threads share a column hung
 * from the top of the parent, with the thread above the spider. Each keeps its own loop, so they
 * move independently.
 */
import { Easing, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { bob, type LoopStep, QUAD, sway, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { SpiderGlyph } from './SpiderGlyph';

const COLUMN_WIDTH = 48;
const RESTING_THREAD = 6;
const PERCH_BOB = bob(1700, QUAD);
/**
 * Rests at the top, falls with a bounce, hangs for 1.8 seconds and climbs back more slowly than it
 * fell.
 */
const DROP_AND_CLIMB: LoopStep[] = [
  { waitMs: 7000, to: 1, ms: 900, easing: Easing.bounce },
  { waitMs: 1800, to: 0, ms: 1500, easing: QUAD },
];

export function PerchedSpider() {
  const lift = useLoop(PERCH_BOB);
  // A lift of 0.5 moves it down 1.5 and leaves it level; the tilt runs from -3 to 3 degrees.
  const motion = useAnimatedStyle(() => ({
    transform: [{ translateY: lift.get() * 3 }, { rotate: `${interpolate(lift.get(), [0, 1], [-3, 3])}deg` }],
  }));

  return (
    <AnimatedView style={[styles.perch, motion]}>
      <SpiderGlyph size={30} />
    </AnimatedView>
  );
}

interface HangingSpiderProps {
  /**
   * The thread's place across the parent. Half the column is taken off to centre it, so 257 puts
   * the left edge at 233.
   */
  x: number;
  drop: number;
  phaseMs: number;
  periodMs: number;
}

export function HangingSpider({ x, drop, phaseMs, periodMs }: HangingSpiderProps) {
  const swing = useLoop(sway(periodMs), phaseMs);
  const motion = useAnimatedStyle(() => ({ transform: [{ rotate: `${swing.get() * 7}deg` }] }));

  return (
    <AnimatedView style={[styles.column, { left: x - COLUMN_WIDTH / 2, height: drop + 44 }, motion]}>
      <View style={[styles.thread, { height: drop }]} />
      <SpiderGlyph size={38} />
    </AnimatedView>
  );
}

export function DroppingSpider({ x, deepest }: { x: number; deepest: number }) {
  const depth = useLoop(DROP_AND_CLIMB);
  // The thread's height is animated, and layout pushes the spider down with it. At half depth with
  // `deepest` 190 the thread is 98 long.
  const length = useAnimatedStyle(() => ({
    height: interpolate(depth.get(), [0, 1], [RESTING_THREAD, deepest]),
  }));

  return (
    <View style={[styles.column, { left: x - COLUMN_WIDTH / 2 }]}>
      <AnimatedView style={[styles.thread, length]} />
      <SpiderGlyph size={28} />
    </View>
  );
}

/**
 * `transformOrigin` makes the swing turn about the top of the thread, not the middle of the
 * column. The negative margin tucks the thread's end under the spider.
 */
const styles = StyleSheet.create({
  perch: { position: 'absolute', top: 70, right: 30 },
  column: { position: 'absolute', top: 0, width: COLUMN_WIDTH, alignItems: 'center', transformOrigin: 'top' },
  thread: { width: 1, marginBottom: -2, backgroundColor: P.ink, opacity: 0.6 },
});
