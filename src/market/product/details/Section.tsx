/*
 * Puts a heading above its children and gives the group the same title as its accessible name, so
 * assistive technology can announce them together.
 */
import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <Typography role="heading" variant="eyebrow">
        {title}
      </Typography>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
