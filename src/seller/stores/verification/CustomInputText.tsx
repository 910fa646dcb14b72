/*
 * Draws a bordered text field for the identity check, with an optional error on its top edge and a
 * dark variant.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { StyleSheet, Text, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { hp, wp } from '@/ui/theme/scaling';

interface Props extends Omit<TextInputProps, 'style'> {
  style?: StyleProp<TextStyle>;
  /** Laid over the field's top corner. */
  error?: string;
  /** For a dark surface, whatever the theme. */
  isDark?: boolean;
}

/**
 * The order of the props matters: a caller's own `accessibilityLabel` replaces the placeholder as
 * the label, and `style` comes last to win over the dark look. An empty `error` shows nothing.
 */
export function CustomInputText({ style, error, isDark, placeholder, ...input }: Props) {
  return (
    <View style={styles.frame}>
      <TextInput
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        {...input}
        style={[styles.field, isDark && styles.dark, style]}
      />
      {error ? (
        <Text role="alert" style={[styles.error, isDark && styles.errorOnDark]}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The error line is 16 high and starts 9 above the field, so its middle lies about on the border,
 * which its background covers. The field is never lower than 44: where `hp(5)` gives 40, 44 is
 * used.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1 },
  field: {
    // A browser's field has a width of its own, which would push it out of a row.
    width: '100%',
    minHeight: Math.max(44, hp(5)),
    paddingHorizontal: wp(3),
    borderWidth: 1,
    borderColor: P.mute,
    borderRadius: 6,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: P.ink,
    backgroundColor: P.surface,
  },
  dark: { borderColor: '#7C7C7C', color: P.white, backgroundColor: P.black },
  error: {
    position: 'absolute',
    top: -9,
    end: 10,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 16,
    color: P.redText,
    backgroundColor: P.bg,
  },
  errorOnDark: { color: P.yellow, backgroundColor: P.black },
});
