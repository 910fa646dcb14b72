/*
 * Shows a check mark on a tile that springs from nothing to full size as it mounts.
 */
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { Icon } from '@/ui/icons/Icon';
import { AnimatedView, StyleSheet } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

// A friction of 5 and a tension of 80, in Reanimated's terms.
const SPRING = { mass: 1, damping: 16, stiffness: 375 };

export function CheckTile() {
  const scale = useSharedValue(0);
  const growth = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // The shared value stays the same between renders, so the spring is not started again. Damping
  // 16 lies below the critical 2 × √375 ≈ 38.7: the tile overshoots before it rests.
  useEffect(() => scale.set(withSpring(1, SPRING)), [scale]);

  return (
    <AnimatedView style={[brand.iconTile, styles.tile, growth]}>
      <Icon name="check" size={52} color={P.onYellow} />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({ tile: { width: 96, height: 96, borderRadius: 24, marginBottom: 16 } });
