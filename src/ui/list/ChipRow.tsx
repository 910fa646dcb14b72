import type { ReactNode } from 'react';

import { ScrollView, StyleSheet } from '@/ui/primitives';

interface Props {
  /** Where they stand while they fit. */
  align?: 'center' | 'start';
  children: ReactNode;
}

/** One line of chips or swatches, which scrolls when they do not fit. */
export function ChipRow({ align = 'center', children }: Props) {
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={[styles.content, align === 'start' && styles.atStart]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  atStart: { justifyContent: 'flex-start' },
});
