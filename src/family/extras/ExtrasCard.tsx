/*
 * Wraps its children in a padded card with a gap of 12 between them, under a heading when a title
 * is given. A missing or empty title leaves out the heading together with its gap.
 */
import type { ReactNode } from 'react';

import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  title?: string;
  children: ReactNode;
}

/** A card whose parts stand apart from each other. */
export function ExtrasCard({ title, children }: Props) {
  return (
    <Card style={styles.card}>
      {title ? (
        <Typography variant="heading" role="heading">
          {title}
        </Typography>
      ) : null}
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12, padding: 16 } });
