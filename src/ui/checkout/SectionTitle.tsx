/*
 * Draws the heading of a section, with an optional eyebrow above it and optional content on the
 * right, which gets at most 60% of the width.
 */
import type { ReactNode } from 'react';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { cs } from './cs';

interface Props {
  eyebrow?: string;
  title: string;
  right?: ReactNode;
}

export function SectionTitle({ eyebrow, title, right }: Props) {
  // An empty eyebrow counts as none: nothing is drawn for it, and the row is centred instead of
  // aligned at the bottom.
  return (
    <View style={[styles.row, !eyebrow && styles.level]}>
      <View style={styles.titles}>
        {eyebrow ? <Text style={brand.eyebrow}>{eyebrow}</Text> : null}
        <Text role="heading" style={[cs.anton, styles.title]}>
          {title}
        </Text>
      </View>
      {right ? <View style={styles.right}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, marginTop: 22, marginBottom: 10 },
  level: { alignItems: 'center' },
  titles: { flex: 1 },
  right: { maxWidth: '60%' },
  title: { fontSize: 20, lineHeight: 26 },
});
