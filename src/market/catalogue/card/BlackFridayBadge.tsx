/*
 * Draws a small gold on black discount tag, placed by its own styles unless the caller's style,
 * applied last, overrides them.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { BLACK_FRIDAY_BLACK, BLACK_FRIDAY_GOLD } from '@/config/season/season';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';

/** The discount tag in the corner of a sale item's picture. */
export function BlackFridayBadge({ pct = 0, style }: { pct?: number; style?: StyleProp<ViewStyle> }) {
  // A missing pct counts as 0 and draws nothing, while 25 draws "-25%".
  if (pct <= 0) return null;
  return (
    <View
      style={[styles.tag, { backgroundColor: BLACK_FRIDAY_BLACK, borderColor: BLACK_FRIDAY_GOLD }, style]}
    >
      <AntonText size={13} style={[styles.text, { color: BLACK_FRIDAY_GOLD }]}>{`-${pct}%`}</AntonText>
    </View>
  );
}

/**
 * The fixed text direction keeps the minus before the number in right-to-left languages too.
 */
const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: 8,
    start: 8,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 6,
    pointerEvents: 'none',
  },
  text: { writingDirection: 'ltr' },
});
