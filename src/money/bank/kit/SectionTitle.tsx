/*
 * Draws a section's heading with room for something at the far end of the row, such as a link.
 */
import type { ReactNode } from 'react';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

export const SectionTitle = ({ children, right }: { children: ReactNode; right?: ReactNode }) => (
  <View style={styles.row}>
    <Text role="heading" style={styles.title}>
      {children}
    </Text>
    {right ? <View style={styles.right}>{right}</View> : null}
  </View>
);

/**
 * The right part may take at most 60% of the row and the title shrinks, so two long texts wrap
 * instead of pushing each other out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    marginBottom: 8,
  },
  right: { maxWidth: '60%' },
  title: { flexShrink: 1, fontFamily: fonts.PoppinsMedium, fontSize: 13, color: B.mute },
});
