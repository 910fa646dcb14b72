/*
 * Stacks a tag, an optional large amount with its unit, and the caller's children on a dark card.
 * The amount decides whether its line is drawn, so a unit without an amount does not show.
 */
import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  tag: string;
  amount?: string;
  unit?: string;
  children?: ReactNode;
}

/** The dark card at the head of a rewards screen, with what the member has earned. */
export function InkCard({ tag, amount, unit, children }: Props) {
  return (
    <View style={styles.card}>
      <Typography variant="eyebrow" color="yellow">
        {tag}
      </Typography>
      {amount !== undefined && (
        <View style={styles.line}>
          <AntonText size={44} numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
            {amount}
          </AntonText>
          <Typography variant="strong" color="yellow">
            {unit}
          </Typography>
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The amount may shrink to leave room for the unit, and it runs left to right even in a
 * right-to-left language.
 */
const styles = StyleSheet.create({
  card: { gap: 6, padding: 20, borderRadius: 16, backgroundColor: P.inkBg },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  amount: { flexShrink: 1, color: P.onInkBg, writingDirection: 'ltr' },
});
