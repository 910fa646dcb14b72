import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';

import { fixedDirection } from '@/platform/direction';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

interface Props extends Omit<TextInputProps, 'style'> {
  label: string;
  /** Its name among the problems of the form. */
  field: string;
  /** Before the text: the start of a phone number. */
  prefix?: ReactNode;
  /** Shares its row with another field. */
  half?: boolean;
}

export function Field({ label, field, prefix, half, ...input }: Props) {
  return (
    <FieldFrame required field={field} label={label} style={half && styles.half}>
      <View style={[styles.row, prefix !== undefined && styles.number]}>
        {prefix}
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="words"
          {...input}
          style={[brand.input, styles.input]}
        />
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // It reads from the left in every language.
  number: fixedDirection('ltr'),
  input: { flex: 1, minWidth: 0 },
});
