/*
 * Puts a label above a text input and an optional hint below it. Value, handlers and keyboard type
 * pass straight through to the input, so the caller holds the text.
 */
import { StyleSheet, Text, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';
import { s } from './s';

interface Props extends TextInputProps {
  label: string;
  hint?: string;
  mono?: boolean;
}

/**
 * The visible label is hidden from screen readers because the input already carries it. `style` is
 * taken out of the rest so that it joins the field's own styles and wins over them, where the
 * spread would lose it.
 */
export function Field({ label, hint, mono, style, ...input }: Props) {
  return (
    <View style={styles.field}>
      <Text aria-hidden style={styles.label}>
        {label}
      </Text>
      <TextInput accessibilityLabel={label} {...input} style={[styles.input, mono && styles.mono, style]} />
      {hint ? <Text style={s.hint}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 12 },
  label: { marginBottom: 6, fontFamily: fonts.PoppinsMedium, fontSize: 12, color: B.mute },
  input: {
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: B.line,
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: B.ink,
    backgroundColor: B.surface,
  },
  mono: { fontFamily: fonts.Mono, letterSpacing: 0.3 },
});
