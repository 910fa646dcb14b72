/*
 * Draws an arc over a full ring and can glide to each new progress. The effect sets the shared
 * value `drawn`, and the animated props turn it into the arc, without a render for each frame.
 * When a run to 1 finishes, `onClosed` is called on the React Native side.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import {
  cancelAnimation,
  createAnimatedComponent,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

const AnimatedCircle = createAnimatedComponent(Circle);

interface Props {
  /** From 0 to 1. */
  progress: number;
  label: string;
  size?: number;
  strokeWidth?: number;
  color?: string;
  /** How long the ring takes to each new progress. It jumps there unless given. */
  durationMs?: number;
  /** The ring has closed before the member's eyes. */
  onClosed?: () => void;
  /** Drawn in the middle. */
  children?: ReactNode;
}

export function ProgressRing({
  progress,
  label,
  size = 28,
  strokeWidth = 3,
  color = P.accent,
  durationMs = 0,
  onClosed,
  children,
}: Props) {
  const done = Math.min(1, Math.max(0, progress));
  // A stroke lies half on each side of its path: size 28 and width 3 give a radius of 12.5, so the
  // outer edge just touches the box at 14.
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' };
  const length = 2 * Math.PI * ring.r;
  const box = Math.max(size, MIN_TARGET);
  const drawn = useSharedValue(durationMs > 0 ? 0 : done);
  // The one dash is as long as the circle, and the offset hides what is not done: of 78.5, a
  // progress of 0.25 hides 58.9.
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - drawn.get()) }));
  // An effect event calls the latest `onClosed` without being a dependency, so a new callback does
  // not restart the animation.
  const report = useEffectEvent(() => onClosed?.());

  useEffect(() => {
    const reportClosed = () => report();
    drawn.set(
      withTiming(done, { duration: durationMs }, (finished) => {
        // `finished` is false for a run that was cancelled, by newer progress or by unmounting, so
        // that one reports nothing.
        if (finished && done === 1) scheduleOnRN(reportClosed);
      }),
    );
    return () => cancelAnimation(drawn);
  }, [drawn, done, durationMs]);

  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={Math.round(done * 100)}
      style={[styles.box, { width: box, height: box }]}
    >
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...ring} stroke={P.line} />
        <AnimatedCircle {...ring} stroke={color} strokeDasharray={length} animatedProps={arc} />
      </Svg>
      {children ? <View style={styles.middle}>{children}</View> : null}
    </View>
  );
}

/**
 * A circle's stroke starts at three o'clock; the quarter turn back makes it start at the top.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { transform: [{ rotate: '-90deg' }] },
  middle: { position: 'absolute', alignItems: 'center' },
});
