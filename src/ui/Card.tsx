/*
 * Draws its children in a framed box, quiet or bold, which can be pressed only when a handler is
 * given.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  children?: ReactNode;
  /** The thick frame and hard shadow, for the one card of a screen that must stand out. */
  bold?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function Card({ children, bold, onPress, style }: Props) {
  // Later entries win, so the caller's `style` can override the frame and the body.
  const look = [bold ? brand.card : styles.quiet, brand.cardBody, style];
  if (!onPress) return <View style={look}>{children}</View>;
  // The handler is called without the press event, so a function with an optional first argument
  // does not receive the event in its place.
  return (
    <Touchable pressedOpacity={0.85} onPress={() => onPress()} style={look}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  quiet: {
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
});
