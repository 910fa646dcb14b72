/*
 * Draws the round capture button, whose red ring fills while a recording runs. The ring is a
 * dashed circle with one dash as long as its outline; an animated offset shifts that dash into
 * view. The button does not stop the recording when the ring is full: it only shows the time.
 */
import { useEffect } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SIZE = 92;
/**
 * The stroke reaches 42 + 2.5 = 44.5 from the centre, which stays within the 46 that the drawing
 * has on each side.
 */
const RING = { cx: SIZE / 2, cy: SIZE / 2, r: 42, fill: 'none', strokeWidth: 5 };
const CIRCUMFERENCE = 2 * Math.PI * RING.r;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface Props {
  label: string;
  isRecording: boolean;
  /** The ring fills over this time. */
  lengthSec: number;
  disabled: boolean;
  onPress: () => void;
}

export function Shutter({ label, isRecording, lengthSec, disabled, onPress }: Props) {
  const progress = useSharedValue(0);
  // The outline is about 264 long. At progress 0 the offset hides all of it, at 0.5 it is about
  // 132 and half the ring shows, and at 1 the ring is full.
  const filling = useAnimatedProps(() => ({ strokeDashoffset: CIRCUMFERENCE * (1 - progress.get()) }));

  useEffect(() => {
    // Reanimated takes milliseconds. When recording ends, the ring empties at once, without an
    // animation.
    progress.set(isRecording ? withTiming(1, { duration: lengthSec * 1000 }) : 0);
  }, [progress, isRecording, lengthSec]);

  return (
    <Touchable accessibilityLabel={label} disabled={disabled} onPress={onPress} style={styles.shutter}>
      <View style={styles.ring}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...RING} stroke="rgba(255,255,255,0.6)" />
          <AnimatedCircle {...RING} stroke={P.red} strokeDasharray={CIRCUMFERENCE} animatedProps={filling} />
        </Svg>
      </View>
      <View style={isRecording ? styles.square : styles.disc} />
    </Touchable>
  );
}

/**
 * An SVG circle starts at three o'clock, so a quarter turn back makes the ring fill from the top.
 */
const styles = StyleSheet.create({
  shutter: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  disc: { width: 68, height: 68, borderRadius: 34, backgroundColor: P.white },
  square: { width: 30, height: 30, borderRadius: 6, backgroundColor: P.red },
});
