/*
 * Draws a card with a coloured band for the eyebrow, figure and caption, and a padded body for the
 * children. The band name picks a set of colours from one table, so callers cannot combine a fill
 * with an ink that does not belong to it.
 */
import type { ReactNode } from 'react';

import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The fill is looked up in P, while eyebrow and ink are passed to Typography by name. The const
 * assertion keeps the literal names that both need for their types.
 */
const BANDS = {
  red: { fill: 'red', eyebrow: 'onRed', ink: 'onRed' },
  dark: { fill: 'inkBg', eyebrow: 'yellow', ink: 'onInkBg' },
} as const;

interface Props {
  band: keyof typeof BANDS;
  eyebrow: string;
  /**
   * Already formatted by the caller. It stays on one line and shrinks to fit.
   */
  figure: string;
  caption: string;
  children: ReactNode;
}

/** A card headed by one large figure on a coloured band. */
export function BandedCard({ band, eyebrow, figure, caption, children }: Props) {
  const roles = BANDS[band];
  return (
    <Card style={styles.card}>
      <View style={[styles.band, { backgroundColor: P[roles.fill] }]}>
        <Typography role="heading" variant="eyebrow" color={roles.eyebrow}>
          {eyebrow}
        </Typography>
        <Typography
          variant="display"
          color={roles.ink}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.figure}
        >
          {figure}
        </Typography>
        <Typography variant="caption" color={roles.ink}>
          {caption}
        </Typography>
      </View>
      <View style={styles.body}>{children}</View>
    </Card>
  );
}

/**
 * The card's own padding is 0 so that the band reaches its edges; band and body each bring their
 * own 16.
 */
const styles = StyleSheet.create({
  card: { marginTop: 22, padding: 0 },
  band: { padding: 16 },
  figure: { textTransform: 'none' },
  body: { gap: 6, padding: 16 },
});
