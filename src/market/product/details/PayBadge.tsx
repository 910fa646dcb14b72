/*
 * Provides the frame and the lettering from which payment marks are put together. PayBadge draws a
 * bordered pill around its children, and Word writes bold text to go inside one.
 */
import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/** A payment mark keeps its own colours in every theme. */
export function PayBadge({
  label,
  fill = P.white,
  children,
}: {
  /**
   * Read out for the whole badge, which counts as a single accessible element, so lettering or
   * drawings inside need no label of their own.
   */
  label: string;
  fill?: string;
  children: ReactNode;
}) {
  return (
    <View accessible role="img" aria-label={label} style={[styles.badge, { backgroundColor: fill }]}>
      {children}
    </View>
  );
}

/**
 * The style comes last and can override the colour. A Word inside another colours just its own
 * part of the text.
 */
export function Word({
  color = P.black,
  style,
  children,
}: {
  color?: string;
  style?: TextStyle;
  children: ReactNode;
}) {
  return <Text style={[styles.word, { color }, style]}>{children}</Text>;
}

const styles = StyleSheet.create({
  badge: {
    height: 30,
    minWidth: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 9,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 8,
  },
  word: { fontFamily: fonts.PoppinsBold, fontSize: 12, lineHeight: 18 },
});
