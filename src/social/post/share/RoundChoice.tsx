/*
 * Lays out a tappable column: a coloured disc that holds the caller's children, and one line of
 * text below. The recipients and the share actions are both drawn with it, so they match in size.
 * Everything else a caller passes goes on to Touchable.
 */
import type { ReactNode } from 'react';

import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Exported so that an avatar can be given the exact size of the disc.
 */
export const DISC_SIZE = 56;

interface Props extends Omit<TouchableProps, 'children'> {
  label: string;
  color?: string;
  children: ReactNode;
}

/** A disc with a short label under it. */
export function RoundChoice({ label, color = P.surfaceAlt, children, ...props }: Props) {
  return (
    <Touchable {...props} accessibilityLabel={label} style={styles.choice}>
      <View style={[styles.disc, { backgroundColor: color }]}>{children}</View>
      <Typography variant="caption" color="ink" numberOfLines={1} style={styles.label}>
        {label}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  choice: { width: 78, alignItems: 'center', gap: 6 },
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC_SIZE / 2,
  },
  label: { maxWidth: 74, fontSize: 11 },
});
