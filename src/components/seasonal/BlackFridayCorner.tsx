/*
 * Draws a black and gold ribbon across the top left corner, with two gold dots that fade in and
 * out beside it. Positions are plain distances from the corner, inside the layer that
 * `DecorationLayer` lays over the window.
 */
import { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD } from '@/config/season/season';
import { SINE, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet } from '@/ui/primitives';

import { DecorationLayer } from './DecorationLayer';

const SIZE = 96;
const TWINKLE_MS = 1200;

/** The band across the corner between two distances from it. */
const band = (near: number, far: number) => `M${near} 0H${far}L0 ${far}V${near}Z`;

/**
 * `x` and `y` are the centre of the dot, so the radius is taken off to place its box.
 */
function Sparkle({ x, y, radius, delayMs }: { x: number; y: number; radius: number; delayMs: number }) {
  const glow = useLoop([
    { waitMs: delayMs, to: 1, ms: TWINKLE_MS, easing: SINE },
    { to: 0, ms: TWINKLE_MS, easing: SINE },
  ]);
  // Opacity never falls to zero: a glow of 0.5 gives 0.675.
  const twinkle = useAnimatedStyle(() => ({ opacity: interpolate(glow.get(), [0, 1], [0.35, 1]) }));

  return (
    <AnimatedView style={[styles.sparkle, { left: x - radius, top: y - radius }, twinkle]}>
      <Svg width={2 * radius} height={2 * radius}>
        <Circle cx={radius} cy={radius} r={radius} fill={BLACK_FRIDAY_GOLD} />
      </Svg>
    </AnimatedView>
  );
}

/**
 * The gold path comes second so that it lies on the black one, leaving 8 units of black on either
 * side along the edges. The second dot, at 8 + 26 = 34, sits between the black edge at 30 and the
 * gold at 38.
 */
export function BlackFridayCorner() {
  return (
    <DecorationLayer testID="black-friday-corner">
      <Svg width={SIZE} height={SIZE}>
        <Path d={band(30, 54)} fill={BLACK_FRIDAY_BLACK} />
        <Path d={band(38, 46)} fill={BLACK_FRIDAY_GOLD} />
      </Svg>
      <Sparkle x={16} y={14} radius={2.5} delayMs={0} />
      <Sparkle x={8} y={26} radius={1.6} delayMs={900} />
    </DecorationLayer>
  );
}

const styles = StyleSheet.create({ sparkle: { position: 'absolute' } });
