/*
 * Draws a text input in the shared field look inside a `FieldFrame`, to which the label, the texts
 * and `containerStyle` go, while `style` and whatever is not named here reach the input.
 */
import { use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, TextInput, type TextInputProps } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { FieldProblems } from './FieldProblems';

interface Props extends TextInputProps, FieldFrameProps {
  containerStyle?: StyleProp<ViewStyle>;
}

export function BrandField({ label, error, hint, required, field, containerStyle, style, ...input }: Props) {
  const { problems } = use(FieldProblems);
  // Decides the red border alone, since the frame finds the message by itself. An empty `error`
  // counts as none, and the form's entry under `field` is then looked at.
  const isInvalid = Boolean(error || (field && problems[field]));
  return (
    <FieldFrame {...{ label, error, hint, required, field }} style={containerStyle}>
      <TextInput
        accessibilityLabel={label ?? input.placeholder}
        {...input}
        style={[brand.input, input.multiline && styles.multiline, isInvalid && styles.invalid, style]}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  multiline: { minHeight: 104, textAlignVertical: 'top' },
  invalid: { borderColor: P.red },
});
