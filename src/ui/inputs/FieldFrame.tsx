import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  label?: string;
  error?: string | null;
  /** Shown under the control while there is no error. */
  hint?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The label above and the error under any control of a form. */
export function FieldFrame({ label, error, hint, children, style }: Props) {
  return (
    <View style={[styles.frame, style]}>
      {label ? <Text style={[brand.eyebrow, styles.label]}>{label}</Text> : null}
      {children}
      {error ? (
        <Text role="alert" style={[brand.hint, styles.note, styles.error]}>
          {error}
        </Text>
      ) : null}
      {hint && !error ? <Text style={[brand.hint, styles.note]}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 14 },
  label: { marginBottom: 6, color: P.ink },
  note: { marginTop: 4 },
  error: { color: P.redText },
});
