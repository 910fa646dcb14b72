/*
 * Draws text in one of a fixed set of named styles, so that a caller picks a variant instead of
 * sizes and faces. The sheets take their colours out of `P` once, when the module loads, while
 * `color` is looked up in `P` at each render.
 */
import type { TextProps } from 'react-native';

import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import type { ColorRole } from '@/ui/theme/themes';

interface Props extends TextProps {
  variant?: keyof typeof variants;
  color?: ColorRole;
  center?: boolean;
}

/** The type scale, so that a screen needs no text styles of its own. */
export function Typography({ variant = 'body', color, center, style, ...props }: Props) {
  // Later entries win: `color` replaces a variant's own colour, such as the muted one of
  // `caption`, and the caller's `style` beats them all.
  return (
    <Text
      {...props}
      style={[variants[variant], color && { color: P[color] }, center && styles.center, style]}
    />
  );
}

const variants = StyleSheet.create({
  display: { fontFamily: fonts.Anton, fontSize: 36, lineHeight: 53, textTransform: 'uppercase' },
  title: {
    fontFamily: fonts.Anton,
    fontSize: 22,
    lineHeight: 33,
    letterSpacing: 0.3,
    textTransform: 'uppercase',
  },
  heading: { fontFamily: fonts.PoppinsSemiBold, fontSize: 17, lineHeight: 24 },
  strong: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, lineHeight: 21 },
  body: { fontSize: 14, lineHeight: 21 },
  caption: { fontSize: 12, lineHeight: 18, color: P.mute },
  eyebrow: {
    fontFamily: fonts.Mono,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 1.6,
    color: P.mute,
    textTransform: 'uppercase',
  },
  mono: { fontFamily: fonts.Mono, fontSize: 13, lineHeight: 20 },
});

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
});
