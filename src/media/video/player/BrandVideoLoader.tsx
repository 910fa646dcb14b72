/*
 * Draws the waiting screen that covers a video: a tile with a play sign that swells, a row of
 * bouncing bars and a caption. Each motion is a looping shared value read inside an animated
 * style, so it moves without rendering the component again.
 */
import { useAnimatedStyle } from 'react-native-reanimated';

import { Icon } from '@/ui/icons/Icon';
import { bob, QUAD, useLoop } from '@/ui/motion/useLoop';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const PULSE = bob(650, QUAD);
const BOUNCE = bob(320, QUAD);
/**
 * The delays set the bars off one after another. They also serve as keys, so no two may be equal.
 */
const BAR_DELAYS_MS = [0, 160, 320];

export function BrandVideoLoader() {
  const pulse = useLoop(PULSE);
  // A loop value of 0 leaves the tile at 56, and 1 makes it about 63.
  const pulsing = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.12 * pulse.get() }] }));

  return (
    <View style={[StyleSheet.absoluteFill, styles.loader]}>
      <AnimatedView style={[styles.tile, pulsing]}>
        <Icon type="Ionicons" name="play" size={28} color={P.onRed} />
      </AnimatedView>
      <View style={styles.bars}>
        {BAR_DELAYS_MS.map((delayMs) => (
          <Bar key={delayMs} delayMs={delayMs} />
        ))}
      </View>
      <Text style={styles.caption}>LOADING VIDEO</Text>
    </View>
  );
}

/**
 * A component of its own, because each bar needs its own loop and a hook must not be called inside
 * a map callback.
 */
function Bar({ delayMs }: { delayMs: number }) {
  const bounce = useLoop(BOUNCE, delayMs);
  // At 0 the bar keeps 35% of its height, 6.3 of 18, so it does not vanish at the low end.
  const growing = useAnimatedStyle(() => ({ transform: [{ scaleY: 0.35 + 0.65 * bounce.get() }] }));
  return <AnimatedView style={[styles.bar, growing]} />;
}

const styles = StyleSheet.create({
  loader: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    backgroundColor: '#F5F0E8',
    pointerEvents: 'none',
  },
  tile: {
    width: 56,
    height: 56,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.red,
  },
  bars: { flexDirection: 'row', gap: 5 },
  bar: { width: 6, height: 18, borderRadius: 3, backgroundColor: P.yellow },
  caption: { fontFamily: fonts.Mono, fontSize: 11, letterSpacing: 2, color: P.ink },
});
