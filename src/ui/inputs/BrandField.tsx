import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, TextInput, type TextInputProps } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { FieldFrame } from './FieldFrame';

interface Props extends TextInputProps {
  label?: string;
  error?: string | null;
  hint?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function BrandField({ label, error, hint, containerStyle, style, ...input }: Props) {
  return (
    <FieldFrame label={label} error={error} hint={hint} style={containerStyle}>
      <TextInput
        accessibilityLabel={label ?? input.placeholder}
        {...input}
        style={[brand.input, input.multiline && styles.multiline, error ? styles.invalid : null, style]}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  multiline: { minHeight: 104, textAlignVertical: 'top' },
  invalid: { borderColor: P.red },
});
