/*
 * Floats a ghost across the window at a given height. One loop carries it from side to side and a
 * second moves it up and down, and both meet in a single animated transform. The drawing itself is
 * static.
 */
import { useWindowDimensions } from 'react-native';
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Ellipse, Path } from 'react-native-svg';

import { HALLOWEEN_ORANGE } from '@/config/season/season';
import { bob, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Drawn in a box of 48 by 56, the same as the `viewBox`; the height below keeps that ratio, so a
 * size of 48 is 56 high.
 */
const BODY = 'M24 3C15 3 8 10 8 20V47L12 51L16 47L20 51L24 47L28 51L32 47L36 51L40 47V20C40 10 33 3 24 3Z';
const OFF_SCREEN = 24;
const FLOAT = bob(1500);

interface GhostProps {
  y: number;
  size: number;
  crossingMs: number;
  delayMs?: number;
  towards: 'left' | 'right';
  opacity: number;
}

export function Ghost({ y, size, crossingMs, delayMs, towards, opacity }: GhostProps) {
  const { width } = useWindowDimensions();
  const drift = useLoop([{ to: 1, ms: crossingMs }], delayMs);
  const float = useLoop(FLOAT);
  // Both ends lie fully outside the window, so a jump from one to the other is not seen. With a
  // size of 40 and a width of 390, `translateX` runs from -64 to 414.
  const [left, right] = [-size - OFF_SCREEN, width + OFF_SCREEN];
  // Direction is settled by swapping the ends, while `drift` runs from 0 to 1 either way.
  const path = towards === 'right' ? [left, right] : [right, left];
  const motion = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(drift.get(), [0, 1], path) }, { translateY: float.get() * 12 }],
  }));
  // The dark theme's ink is nearly as white as the ghost.
  const eyes = P.mode === 'dark' ? P.bg : P.ink;

  return (
    <AnimatedView style={[styles.ghost, { top: y, opacity }, motion]}>
      <Svg width={size} height={(size * 56) / 48} viewBox="0 0 48 56">
        <Path d={BODY} fill="#FFFFFF" stroke={P.ink} strokeWidth={1} />
        <Ellipse cx={18} cy={22} rx={2.6} ry={3.4} fill={eyes} />
        <Ellipse cx={30} cy={22} rx={2.6} ry={3.4} fill={eyes} />
        <Ellipse cx={24} cy={30} rx={3} ry={2} fill={HALLOWEEN_ORANGE} />
      </Svg>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({ ghost: { position: 'absolute', left: 0 } });
