/*
 * Lays out a label, a control and one note below it, and brings the first faulty field of a form
 * into view. Problems come from the `error` prop or, by the name in `field`, from the
 * `FieldProblems` context. After each check every frame compares itself with the first problem,
 * and the one that matches hands its view to `ShowField`.
 */
import { type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import type { StyleProp, ViewInstance, ViewStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { ShowField } from '@/ui/screen/ShowField';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { FieldProblems } from './FieldProblems';
import { RequiredMark } from './RequiredMark';

export interface FieldFrameProps {
  label?: string;
  error?: string | null;
  /** Shown under the control while there is no error. */
  hint?: string;
  /** Marks it as one that the form cannot do without. */
  required?: boolean;
  /** Names it among the `FieldProblems` of its form. */
  field?: string;
}

interface Props extends FieldFrameProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The label above and the error under any control of a form. */
export function FieldFrame({ label, error, hint, required, field, children, style }: Props) {
  const { problems, checks } = use(FieldProblems);
  const showField = use(ShowField);
  const frame = useRef<ViewInstance>(null);
  // The control's own error wins; an empty one gives way to the form's.
  const shownError = error || (field ? problems[field] : undefined);

  // Relies on the key order of `problems`, and skips keys whose value is undefined. With name
  // undefined, price and city set, only the frame of price answers.
  const showFirst = useEffectEvent(() => {
    const first = Object.keys(problems).find((name) => problems[name] !== undefined);
    if (field !== undefined && field === first) showField(frame.current);
  });
  // Depends on the count alone: problems that change while typing move nothing, yet a new check
  // with the same problems leads there again. Zero means that no check was made.
  useEffect(() => {
    if (checks > 0) showFirst();
  }, [checks]);

  return (
    <View ref={frame} style={[styles.frame, style]}>
      {label ? (
        <View style={styles.label}>
          <Text style={[brand.eyebrow, styles.labelText]}>{label}</Text>
          {required && <RequiredMark />}
        </View>
      ) : null}
      {children}
      {shownError ? (
        <Text role="alert" style={[brand.hint, styles.note, styles.error]}>
          {shownError}
        </Text>
      ) : null}
      {hint && !shownError ? <Text style={[brand.hint, styles.note]}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 14 },
  label: { flexDirection: 'row', gap: 4, marginBottom: 6 },
  labelText: { flexShrink: 1, color: P.ink },
  note: { marginTop: 4 },
  error: { color: P.redText },
});
