/*
 * Sends a rocking pumpkin up from below the window and down again on the other side. One `flight`
 * value drives both axes, so the arc stays in step, and a separate loop tilts it.
 */
import { useWindowDimensions } from 'react-native';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { QUAD, sway, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet } from '@/ui/primitives';

import { PumpkinGlyph } from './PumpkinGlyph';

const ROCKING = sway(900);

interface RisingPumpkinProps {
  size: number;
  towards: 'left' | 'right';
  peak: number;
  crossingMs: number;
  pauseMs: number;
  delayMs: number;
}

export function RisingPumpkin({ size, towards, peak, crossingMs, pauseMs, delayMs }: RisingPumpkinProps) {
  const { width } = useWindowDimensions();
  // The reset to 0 takes no time and comes after the pause, while the pumpkin is out of sight.
  const flight = useLoop([
    { waitMs: delayMs, to: 1, ms: crossingMs, easing: QUAD },
    { waitMs: pauseMs, to: 0, ms: 0 },
  ]);
  const rock = useLoop(ROCKING);
  const path = towards === 'right' ? [-size, width + size] : [width + size, -size];
  const hidden = size + 30;
  // Positive `translateY` is below the bottom edge. With a size of 98 and a peak of 300 it starts
  // at 128, passes -86 at a quarter of the flight and reaches -300 halfway.
  const motion = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(flight.get(), [0, 1], path) },
      { translateY: interpolate(flight.get(), [0, 0.5, 1], [hidden, -peak, hidden]) },
      { rotate: `${rock.get() * 9}deg` },
    ],
  }));

  return (
    <AnimatedView style={[styles.anchor, motion]}>
      <PumpkinGlyph size={size} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({ anchor: { position: 'absolute', bottom: 0, left: 0 } });
