/*
 * Lays its children out in one row that scrolls sideways. With the keyboard open, a tap on a chip
 * still reaches it instead of only closing the keyboard.
 */
import type { PropsWithChildren } from 'react';

import { ScrollView, StyleSheet } from '@/ui/primitives';

export function ChipRow({ children }: PropsWithChildren) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
});
