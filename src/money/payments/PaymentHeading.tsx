/*
 * Sets the top of a payment's details: the way of paying and a status pill share one line, and
 * whatever the host passes as children, such as a title and an amount, stacks below it with a
 * small gap.
 */
import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  /** The way of paying. */
  eyebrow: string;
  pill: ReactNode;
  children: ReactNode;
}

export function PaymentHeading({ eyebrow, pill, children }: Props) {
  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <Typography variant="eyebrow" color="redText" style={styles.eyebrow}>
          {eyebrow}
        </Typography>
        {pill}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  eyebrow: { flex: 1 },
});
