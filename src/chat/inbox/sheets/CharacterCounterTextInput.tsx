/*
 * Shows a multiline input with a small counter over its lower end corner.
 */
import type { TextInputProps } from 'react-native';

import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';

/**
 * Both are required here, though optional in the native props, because the counter calculates with
 * them.
 */
interface Props extends TextInputProps {
  value: string;
  maxLength: number;
  /** Counts what was typed, as "12/30", instead of what is left. */
  showCharCounter?: boolean;
}

/**
 * The same maxLength limits the input and feeds the counter: 12 characters of 30 show "12/30" with
 * showCharCounter, else 18.
 */
export function CharacterCounterTextInput({ showCharCounter, style, ...input }: Props) {
  const { value, maxLength, placeholder } = input;
  return (
    <View>
      <TextInput
        multiline
        accessibilityLabel={placeholder}
        {...input}
        style={[brand.input, styles.input, style]}
      />
      <Typography
        variant="caption"
        style={styles.counter}
      >{` ${showCharCounter ? `${value.length}/${maxLength}` : maxLength - value.length}`}</Typography>
    </View>
  );
}

/**
 * The wide end padding keeps typed text from running under the counter, which lets touches through
 * to the input.
 */
const styles = StyleSheet.create({
  input: { maxHeight: 100, paddingEnd: 68 },
  counter: { position: 'absolute', end: 14, bottom: 15, pointerEvents: 'none' },
});
