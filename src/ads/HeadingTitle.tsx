/*
 * Shows a title as an accessible heading in a full-width strip, whose look the caller can adjust.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  /**
   * Comes after the strip's own style, so its values win, for instance over the vertical padding
   * of 10.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Likewise overrides the title's font, size and colour.
   */
  titleStyle?: StyleProp<TextStyle>;
}

/** A strip across the width with the title of what stands below. */
export function HeadingTitle({ title, style, titleStyle }: Props) {
  return (
    <View style={[styles.strip, style]}>
      <Text role="heading" style={[styles.title, titleStyle]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', paddingVertical: 10 },
  title: { fontFamily: fonts.PoppinsMedium, fontSize: 16, color: P.ink },
});
