/*
 * Wraps the shared card in its bold form, with a hard shadow, a 2-point border and 14 points of
 * padding. The caller's `style` comes last in the array, so it wins over these values.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Card as KitCard } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { hardShadow } from '@/ui/theme/shadows';

/** The framed card of the checkout and the payment screens. */
export function Card({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <KitCard bold style={[styles.card, style]}>
      {children}
    </KitCard>
  );
}

const styles = StyleSheet.create({
  card: { ...hardShadow(3), borderWidth: 2, padding: 14 },
});
