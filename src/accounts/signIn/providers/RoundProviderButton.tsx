/*
 * Draws a round, outlined press target around whatever it is given; the label names it for a
 * screen reader, since the children need not hold text.
 */
import type { ReactNode } from 'react';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

export function RoundProviderButton({ label, onPress, children }: Props) {
  return (
    <Touchable accessibilityLabel={label} onPress={() => onPress()} style={styles.button}>
      {children}
    </Touchable>
  );
}

/**
 * The radius of 28 is half of the 56 side, which turns the square into a circle.
 */
const styles = StyleSheet.create({
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    borderWidth: 1,
    borderColor: P.edge,
    backgroundColor: P.white,
  },
});
