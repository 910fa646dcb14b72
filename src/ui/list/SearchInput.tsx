/*
 * Draws a rounded search field: a magnifier or spinner, the input, and a clear button while there
 * is text. Typing and clearing both go through `change`, so a caller hears of a clear as an
 * `onChangeText` with an empty string. Focus is noted here for the colour of the border, and then
 * passed on to the caller's own handlers.
 */
import { type Ref, useState } from 'react';
import type { StyleProp, TextInputInstance, ViewStyle } from 'react-native';

import { textStart } from '@/i18n/textDirection';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface SearchInputProps extends Omit<TextInputProps, 'style'> {
  /** Shows a spinner in place of the magnifier. */
  busy?: boolean;
  /**
   * Travels with `inputProps` to the inner `TextInput`, while `style` goes to the frame around it.
   */
  ref?: Ref<TextInputInstance>;
  style?: StyleProp<ViewStyle>;
}

/** A search field with a clear button. It keeps its own text unless it is given a `value`. */
export function SearchInput({
  value,
  defaultValue = '',
  onChangeText,
  onFocus,
  onBlur,
  busy,
  style,
  ...inputProps
}: SearchInputProps) {
  const strings = useStrings();
  // `defaultValue` counts at the first render only; a later change of it does not reach the field.
  const [ownText, setOwnText] = useState(defaultValue);
  const [isFocused, setFocused] = useState(false);
  // With `||` instead, a given `value` of '' would fall through to the field's own text, and a
  // caller could not empty it.
  const text = value ?? ownText;

  function change(next: string) {
    setOwnText(next);
    onChangeText?.(next);
  }

  return (
    <View style={[styles.field, isFocused && styles.focused, style]}>
      <View style={styles.lead}>
        {busy ? (
          <ActivityIndicator aria-label={strings.loading} />
        ) : (
          <Icon name="search" size={18} color={P.mute} />
        )}
      </View>
      <TextInput
        role="searchbox"
        placeholder={strings.search}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        {...inputProps}
        value={text}
        onChangeText={change}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={styles.input}
      />
      {text !== '' && (
        <IconButton icon="x" label={strings.clear} size={18} color={P.mute} onPress={() => change('')} />
      )}
    </View>
  );
}

/**
 * The input's 44 and a border of 1 above and below make the field 46 high, so a radius of 23
 * rounds its ends fully.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 23,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surfaceAlt,
  },
  focused: { borderColor: P.mute },
  lead: { width: 42, alignItems: 'center' },
  input: {
    flex: 1,
    height: 44,
    paddingVertical: 0,
    paddingStart: 0,
    paddingEnd: 12,
    fontSize: 15,
    textAlign: textStart,
  },
});
