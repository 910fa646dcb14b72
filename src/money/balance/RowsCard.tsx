/*
 * Stacks its children in a card, each in a view of its own that carries the line above it.
 */
import { Children, type ReactNode } from 'react';

import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A card of rows with a thin line between them. */
export function RowsCard({ children }: { children: ReactNode }) {
  // `toArray` drops null and false children, so a row left out by a condition leaves no empty
  // view. The index counts what remains, so the first visible row has no line.
  return (
    <Card style={styles.card}>
      {Children.map(Children.toArray(children), (row, index) => (
        <View style={index > 0 && styles.divided}>{row}</View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 2, paddingHorizontal: 12 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
});
