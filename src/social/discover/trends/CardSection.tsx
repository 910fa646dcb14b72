/*
 * Puts a section title above a card and wraps each row in a view, so that every row after the
 * first gets a hairline above it.
 */
import type { ReactElement } from 'react';

import { SectionTitle } from '@/social/discover/SectionTitle';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A title over a card of divided rows; nothing without rows. */
export function CardSection({ title, children }: { title: string; children: ReactElement[] }) {
  // Without this check an empty list would leave a lone title over an empty card. Callers can
  // therefore map their data straight into the section. Each row needs a key, as its wrapper takes
  // it over.
  if (children.length === 0) return null;
  return (
    <View>
      <SectionTitle title={title} />
      <Card style={styles.card}>
        {children.map((row, index) => (
          <View key={row.key} style={index > 0 && styles.divided}>
            {row}
          </View>
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: 2 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
});
