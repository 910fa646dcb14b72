import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const TIMING = { duration: 280 };

/**
 * A card that slides up while the screen below dims, and shrinks when another covers it. The native
 * stack takes no transitions of ours, so a see-through route wraps its content in this.
 */
export function FadeFromBottom({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const current = useSharedValue(0);
  const next = useSharedValue(0);

  useEffect(() => {
    current.set(withTiming(1, TIMING));
    next.set(withTiming(isFocused ? 0 : 1, TIMING));
  }, [current, next, isFocused]);

  const overlayStyle = useAnimatedStyle(() => ({ opacity: 0.5 * current.get() }));
  // By the width on purpose: a shorter way than the whole height.
  const cardStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: width * (1 - current.get()) }, { scale: 1 - 0.1 * next.get() }],
  }));

  return (
    <View style={styles.fill}>
      <AnimatedView style={[StyleSheet.absoluteFill, styles.overlay, overlayStyle]} />
      <AnimatedView style={[styles.fill, cardStyle]}>{children}</AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  overlay: { backgroundColor: P.black },
});
