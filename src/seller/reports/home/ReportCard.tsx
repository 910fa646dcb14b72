/*
 * Frames a report under a heading that screen readers announce as one. Without children, only the
 * heading shows.
 */
import type { ReactNode } from 'react';

import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';

export function ReportCard({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={[sb.card, styles.card]}>
      <Text role="heading" style={sb.cardTitle}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * Spaces the heading and the parts of the report evenly.
 */
const styles = StyleSheet.create({ card: { gap: 12 } });
