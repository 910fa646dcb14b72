/*
 * Draws a flag as a small round dot, hidden from screen readers: flagColors gives two or three
 * colours, each fills an equally wide upright stripe, and the circle's hidden overflow cuts off
 * their corners.
 */
import { StyleSheet, View } from '@/ui/primitives';

import { flagColors } from './flagColors';

export function FlagDot({ country, size = 24 }: { country: string | null | undefined; size?: number }) {
  return (
    <View aria-hidden style={[styles.dot, { width: size, height: size, borderRadius: size / 2 }]}>
      {flagColors(country).map((color, index) => (
        <View key={index} style={[styles.stripe, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // A flag reads the same in every language.
  dot: {
    flexDirection: 'row',
    direction: 'ltr',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(0,0,0,0.12)',
  },
  stripe: { flex: 1 },
});
