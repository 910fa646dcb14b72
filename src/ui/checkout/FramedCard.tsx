/*
 * Wraps its children in a bold Card with a hard shadow, a border and padding; the caller's `style`
 * comes last and wins over all of these.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { hardShadow } from '@/ui/theme/shadows';

/** The framed card of the checkout and the payment screens. */
export function FramedCard({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  return (
    <Card bold style={[styles.card, style]}>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { ...hardShadow(3), borderWidth: 2, padding: 14 },
});
