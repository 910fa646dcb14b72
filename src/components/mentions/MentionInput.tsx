/*
 * Shows a mention field's markup as readable text, with names and tags highlighted. The field owns
 * the value and the selection: changes go to it, and its new value comes back here to be parsed
 * into runs. Everything else about the input is left to the caller's props.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { inputContent } from '@/platform/inputContent';
import { StyleSheet, Text, TextInput, type TextInputProps } from '@/ui/primitives';
import { parseRichText } from '@/ui/text/parseRichText';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { shownText } from './editMarkup';
import type { MentionField } from './useMentionField';

/**
 * What the field controls. Callers cannot pass these, as a second value or handler would compete
 * with the field's own.
 */
type Managed =
  | 'value'
  | 'defaultValue'
  | 'children'
  | 'onChangeText'
  | 'selection'
  | 'onSelectionChange'
  | 'onKeyPress';

interface MentionInputProps extends Omit<TextInputProps, Managed> {
  field: MentionField;
  /** For mentions and hashtags. */
  highlightStyle?: StyleProp<TextStyle>;
  onBackspaceWhenEmpty?: () => void;
}

/** An input that shows "@name" and "#tag" while its field keeps their markup. */
export function MentionInput({
  field,
  highlightStyle,
  onBackspaceWhenEmpty,
  style,
  ...inputProps
}: MentionInputProps) {
  // The runs are rebuilt from the whole value at each render and hold no state, so their place is
  // enough of a key.
  const runs = parseRichText(field.value).map(({ kind, text }, place) =>
    kind === 'mention' || kind === 'hashtag' ? (
      <Text key={place} style={[styles.highlight, highlightStyle]}>
        {text}
      </Text>
    ) : (
      text
    ),
  );

  // The caller's props come after `multiline` and may switch it off, but before the field's own,
  // which therefore win.
  return (
    <TextInput
      multiline
      {...inputProps}
      shownText={shownText(field.value)}
      {...inputContent(shownText(field.value), <Text style={inkOf(style)}>{runs}</Text>)}
      ref={field.input}
      style={style}
      onChangeText={field.onChangeText}
      onSelectionChange={({ nativeEvent }) => field.onSelect(nativeEvent.selection)}
      onKeyPress={({ nativeEvent }) => {
        // The key press is told before the text changes, so deleting the last character does not
        // count; only a further Backspace in an empty field does.
        if (nativeEvent.key === 'Backspace' && field.value === '') onBackspaceWhenEmpty?.();
      }}
    />
  );
}

/** The outer text would otherwise put its own default font and ink over the input's. */
function inkOf(style: StyleProp<TextStyle>): TextStyle {
  // The defaults fill in only what the caller's style leaves out, and a missing style counts as an
  // empty one.
  const { color = P.ink, fontFamily = fonts.PoppinsRegular } = StyleSheet.flatten(style) ?? {};
  return { color, fontFamily };
}

const styles = StyleSheet.create({ highlight: { color: P.info, fontFamily: fonts.PoppinsSemiBold } });
