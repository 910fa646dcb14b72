import { useState, type ReactNode } from 'react';

import { StyleSheet, TextInput, View, type TextInputProps } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props extends TextInputProps {
  /** A sign before the text, such as "#". */
  prefix?: string;
  trailing?: ReactNode;
}

export function Field({ prefix, trailing, style, ...input }: Props) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.frame, isFocused && styles.focused]}>
      {prefix && (
        <Typography aria-hidden variant="heading" color="accent">
          {prefix}
        </Typography>
      )}
      <TextInput
        {...input}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, style]}
      />
      {trailing}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingStart: 14,
    paddingEnd: 6,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  focused: { borderColor: P.mute },
  input: { flex: 1, height: 48, padding: 0, fontSize: 15 },
});
