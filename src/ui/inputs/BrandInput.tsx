import { use, useState, type ReactNode, type Ref } from 'react';
import type { StyleProp, TextInputInstance, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { FieldProblems } from './FieldProblems';

interface Props extends Omit<TextInputProps, 'style'>, Omit<FieldFrameProps, 'error'> {
  errorText?: string | null;
  /** The red frame without a text, where the error is shown elsewhere. */
  invalid?: boolean;
  ref?: Ref<TextInputInstance>;
  /** Inside the field, before the text: an icon or a currency sign. */
  leading?: ReactNode;
  /** Inside the field, after the text: an `IconButton`. */
  trailing?: ReactNode;
  /** A word at the end of the field, such as "Show" or "Paste". */
  rightAction?: { label: string; onPress: () => void };
  /** The style of the outer block. */
  style?: StyleProp<ViewStyle>;
}

/** A field that shows its focus and may hold an action. */
export function BrandInput({
  label,
  errorText,
  invalid = Boolean(errorText),
  hint,
  required,
  field,
  leading,
  trailing,
  rightAction,
  style,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const { problems } = use(FieldProblems);
  const isInvalid = invalid || Boolean(field && problems[field]);

  return (
    <FieldFrame {...{ label, hint, required, field }} error={errorText} style={[styles.block, style]}>
      <View style={[styles.field, isFocused && styles.focused, isInvalid && styles.invalid]}>
        {leading}
        <TextInput
          accessibilityLabel={label ?? input.placeholder}
          {...input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, input.multiline && styles.multiline]}
        />
        {trailing}
        {rightAction && (
          <Touchable hitSlop={8} onPress={() => rightAction.onPress()} style={styles.action}>
            <Text style={[brand.eyebrow, styles.actionLabel]}>{rightAction.label}</Text>
          </Touchable>
        )}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 0, marginBottom: 16 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  focused: { borderColor: P.red },
  invalid: { borderColor: P.danger },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    paddingHorizontal: 0,
    paddingVertical: 12,
    fontFamily: fonts.InterRegular,
    fontSize: 15,
  },
  // On Android the number of lines is the most that it grows to.
  multiline: { minHeight: 104, textAlignVertical: 'top' },
  action: { alignSelf: 'stretch', justifyContent: 'center' },
  actionLabel: { letterSpacing: 1 },
});
