/*
 * Draws a ring that fills up to `progress` and reports when it is full. The effect animates one
 * shared value and the arc's dash offset follows it, so the movement needs no React renders.
 */
import { useEffect, useEffectEvent } from 'react';
import {
  createAnimatedComponent,
  cancelAnimation,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { P } from '@/ui/theme/P';

const AnimatedCircle = createAnimatedComponent(Circle);
const TRACK_COLOR = '#EDE8DF';

interface Props {
  size: number;
  strokeWidth: number;
  /** From 0 to 1. */
  progress: number;
  durationMs: number;
  /** The ring has closed. */
  onSuccess: () => void;
}

export function CircularProgress({ size, strokeWidth, progress, durationMs, onSuccess }: Props) {
  const centre = size / 2;
  const circle = { cx: centre, cy: centre, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' };
  // The arc is one dash as long as the circle, pushed back by the part not yet drawn. Size 20 and
  // stroke 2 give radius 9 and a length of about 56.5; at 0.25 the offset is about 42.4, so a
  // quarter shows.
  const circumference = 2 * Math.PI * circle.r;
  const drawn = useSharedValue(0);
  const arc = useAnimatedProps(() => ({ strokeDashoffset: circumference * (1 - drawn.get()) }));
  // Keeps the latest callback out of the effect's dependencies; otherwise a new function on each
  // render would restart the animation.
  const onClosed = useEffectEvent(onSuccess);

  useEffect(() => {
    const report = () => onClosed();
    drawn.set(
      withTiming(progress, { duration: durationMs }, (finished) => {
        // This callback runs on the UI thread, so the report is handed to the React Native one.
        // `finished` is false when a newer progress value cuts the animation short.
        if (finished && progress >= 1) scheduleOnRN(report);
      }),
    );
    return () => cancelAnimation(drawn);
  }, [drawn, progress, durationMs]);

  return (
    <Svg width={size} height={size} style={{ transform: [{ rotate: '-90deg' }] }}>
      <Circle {...circle} stroke={TRACK_COLOR} />
      <AnimatedCircle {...circle} stroke={P.red} strokeDasharray={circumference} animatedProps={arc} />
    </Svg>
  );
}
