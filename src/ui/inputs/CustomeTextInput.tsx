/*
 * Draws a text input that the parent controls, and beside it a count worked out anew from `value`
 * and `maxLength` at each render.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { StyleSheet, Text, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props extends Omit<TextInputProps, 'style' | 'value' | 'maxLength'> {
  /**
   * Has to be given, as the counter reads its length. That counts UTF-16 units, so one emoji may
   * take two or more.
   */
  value: string;
  maxLength: number;
  /** Shows the length beside the limit, in place of what is left. */
  showCharCounter?: boolean;
  /** The strong border of seller mode. */
  brand?: boolean;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A field with a counter beside it. */
export function CustomeTextInput({
  value,
  maxLength,
  showCharCounter,
  multiline = true,
  brand,
  style,
  containerStyle,
  ...input
}: Props) {
  // With "hello" and a limit of 20 the counter shows 15, or 5/20 with `showCharCounter`. A longer
  // value set by the parent makes what is left negative. A given `accessibilityLabel` replaces the
  // placeholder, being spread after it.
  return (
    <View style={[styles.row, containerStyle]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        {...input}
        multiline={multiline}
        maxLength={maxLength}
        value={value}
        style={[styles.input, multiline && styles.tall, brand && styles.brand, style]}
      />
      <Text style={styles.counter}>
        {showCharCounter ? `${value.length}/${maxLength}` : maxLength - value.length}
      </Text>
    </View>
  );
}

/**
 * The input takes 85% of the row, and the counter what remains after the gap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  input: {
    width: '85%',
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 12,
    fontSize: 15,
    color: P.ink,
  },
  tall: { minHeight: 104, textAlignVertical: 'top' },
  brand: { borderWidth: 2, borderColor: P.edge, backgroundColor: P.surface },
  counter: { flex: 1, fontSize: 11, color: P.mute },
});
