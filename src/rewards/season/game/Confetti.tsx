/*
 * Draws a fixed number of coloured pieces that one shared value moves, running evenly from 0 to 1
 * on each pass. Nothing is random: place, size, swing and phase all follow from a piece's index,
 * so a new render leaves each piece on its path.
 */
import { range } from 'es-toolkit';
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

const PIECES = 34;
const PASSES = 3;
const START_MS = 80;
const FALL = { duration: 2600, easing: Easing.linear };

interface Area {
  width: number;
  height: number;
}

function Piece({
  index,
  fall,
  area,
  color,
}: {
  index: number;
  fall: SharedValue<number>;
  area: Area;
  color: string;
}) {
  const { height } = area;
  // Between 18 and 41 to each side: index 5 gives 18 + 35 % 24 = 29.
  const swing = 18 + ((index * 7) % 24);
  const width = 6 + (index % 3) * 2;
  const motion = useAnimatedStyle(() => {
    // Spreads the pieces over ten phases of one fall. With fall at 0.9, index 3 is at 1.2 % 1 =
    // 0.2, already on its next way down.
    const phase = (fall.get() + (index % 10) / 10) % 1;
    // A piece travels from 20 above the box to 20 below it, and is faded out at both ends, which
    // hides the jump back to the top.
    return {
      opacity: interpolate(phase, [0, 0.05, 0.85, 1], [0, 1, 1, 0]),
      transform: [
        { translateY: phase * (height + 40) - 20 },
        { translateX: Math.sin(phase * 4 * Math.PI + index) * swing },
        { rotate: `${phase * 720 + index * 30}deg` },
      ],
    };
  });
  // Multiplying by 61 scatters neighbours: indexes 1, 2 and 3 start at 61, 22 and 83 percent of
  // the width.
  const place = { left: (((index * 61) % 100) / 100) * area.width, width, height: width * 1.6 };
  return <AnimatedView style={[styles.piece, place, { backgroundColor: color }, motion]} />;
}

/** Falls over a box three times. */
export function Confetti({ width, height, colors }: Area & { colors: string[] }) {
  const fall = useSharedValue(0);

  useEffect(() => {
    fall.set(withDelay(START_MS, withRepeat(withTiming(1, FALL), PASSES)));
    return () => cancelAnimation(fall);
  }, [fall]);

  return (
    <View aria-hidden style={styles.box}>
      {range(PIECES).map((index) => (
        <Piece
          key={index}
          index={index}
          fall={fall}
          area={{ width, height }}
          color={colors[index % colors.length] ?? ''}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0, borderRadius: 2 },
});
