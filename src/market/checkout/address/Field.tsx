import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';

import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

export function RequiredLabel({ label }: { label: string }) {
  return (
    <Text style={[brand.eyebrow, styles.label]}>
      {label} <Text style={brand.eyebrow}>*</Text>
    </Text>
  );
}

interface Props extends Omit<TextInputProps, 'style'> {
  label: string;
  /** Before the text. */
  prefix?: ReactNode;
  /** Shares its row with another field. */
  half?: boolean;
}

export function Field({ label, prefix, half, ...input }: Props) {
  return (
    <View style={half && styles.half}>
      <RequiredLabel label={label} />
      <View style={styles.row}>
        {prefix}
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="words"
          {...input}
          style={[brand.input, styles.input]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: 14, marginBottom: 6, color: P.ink },
  half: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: { flex: 1, minWidth: 0 },
});
