/*
 * Sets text in regular Poppins at 15 and passes the other props through. The caller's `style`
 * comes last and can change both.
 */
import type { TextProps } from 'react-native';

import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

/** One line unless `numberOfLines` says otherwise; 0 lifts the limit. */
export function NormalText({ style, numberOfLines = 1, ...props }: TextProps) {
  return <Text {...props} numberOfLines={numberOfLines || undefined} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { fontFamily: fonts.PoppinsRegular, fontSize: 15 },
});
