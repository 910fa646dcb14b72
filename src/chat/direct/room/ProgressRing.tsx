/*
 * Draws a small ring that fills clockwise from the top as an upload proceeds, by laying an accent
 * dash over a full grey circle.
 */
import Svg, { Circle } from 'react-native-svg';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SIZE = 28;
const RING = { cx: SIZE / 2, cy: SIZE / 2, r: 12, strokeWidth: 3, fill: 'none' };
/**
 * The circumference, about 75.4. At a progress of 0.25 the dash is about 18.8 long, and the gap
 * after it spans a full turn, so no second dash shows.
 */
const LENGTH = 2 * Math.PI * RING.r;

/** `progress` runs from 0 to 1. */
export function ProgressRing({ progress, label }: { progress: number; label: string }) {
  return (
    <View role="progressbar" aria-label={label} aria-valuenow={Math.round(progress * 100)} style={styles.box}>
      <Svg width={SIZE} height={SIZE}>
        <Circle {...RING} stroke={P.line} />
        <Circle {...RING} stroke={P.accent} strokeDasharray={[LENGTH * progress, LENGTH]} />
      </Svg>
    </View>
  );
}

/**
 * An SVG circle starts at three o'clock, so a quarter turn back moves the start to the top.
 */
const styles = StyleSheet.create({
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '-90deg' }],
  },
});
