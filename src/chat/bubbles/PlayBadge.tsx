/*
 * Draws a white play glyph on a translucent dark disc, both scaled from the one `size`: 52 gives a
 * radius of 26 and a glyph of 26.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Marks a picture as a video's. It lies where its parent aligns it. */
export function PlayBadge({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) {
  // The caller's `style` comes last, so it wins over the badge's own values.
  return (
    <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <Icon type="Ionicons" name="play" size={size / 2} color={P.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
