/*
 * Puts a heading, with an optional small line above it, over its children and sets the space above
 * each section.
 */
import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  title: string;
  eyebrow?: string;
  /** The children reach the screen's edges, as a sideways list does. */
  bleed?: boolean;
  children?: ReactNode;
}

export function SearchSection({ title, eyebrow, bleed, children }: Props) {
  // The heading keeps its gutter even with `bleed`; a list that bleeds has to bring its own
  // padding if it wants any.
  return (
    <View style={styles.section}>
      <View style={styles.gutter}>
        {eyebrow ? (
          <Typography variant="eyebrow" color="redText">
            {eyebrow}
          </Typography>
        ) : null}
        <Typography role="heading" variant="title">
          {title}
        </Typography>
      </View>
      <View style={[styles.body, !bleed && styles.gutter]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 20 },
  gutter: { paddingHorizontal: 16 },
  body: { gap: 10 },
});
