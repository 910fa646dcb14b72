/*
 * Draws the bordered, rounded surface on which the bank's content is grouped.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, View } from '@/ui/primitives';

import { B } from './B';
import { hair } from './s';

interface Props {
  children: ReactNode;
  /** For rows that bring their own padding. */
  flush?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A flush panel also clips its content, or rows without padding around them would cover the
 * rounded corners. The caller's style is applied last.
 */
export const Panel = ({ children, flush, style }: Props) => (
  <View style={[styles.panel, flush && styles.flush, style]}>{children}</View>
);

const styles = StyleSheet.create({
  panel: {
    padding: 16,
    borderWidth: hair,
    borderRadius: 16,
    borderColor: B.line,
    backgroundColor: B.surface,
  },
  flush: { padding: 0, overflow: 'hidden' },
});
