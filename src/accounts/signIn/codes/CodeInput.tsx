import { range } from 'es-toolkit/math';

import { useStrings } from '@/i18n/useStrings';
import { typedDigits } from '@/lib/amount';
import { direction } from '@/platform/direction';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

interface Props {
  length: number;
  value: string;
  onChange: (code: string) => void;
  onSubmit: () => void;
}

/** A box for each digit, drawn under one invisible field so that pasting and autofill work. */
export function CodeInput({ length, value, onChange, onSubmit }: Props) {
  const strings = useStrings();
  const activeIndex = Math.min(value.length, length - 1);

  return (
    <View style={styles.block}>
      <View aria-hidden style={styles.boxes}>
        {range(length).map((index) => (
          <View key={index} style={[styles.box, index === activeIndex && styles.active]}>
            <AntonText size={26}>{value[index]}</AntonText>
          </View>
        ))}
      </View>
      <TextInput
        accessibilityLabel={strings.entryCodeLabel}
        value={value}
        onChangeText={(text) => onChange(typedDigits(text).slice(0, length))}
        onSubmitEditing={() => onSubmit()}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        autoFocus
        caretHidden
        selectionColor="transparent"
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 28 },
  // Digits run from left to right in every language.
  boxes: { flexDirection: direction.isRTL ? 'row-reverse' : 'row', justifyContent: 'center', gap: 10 },
  box: {
    flex: 1,
    maxWidth: 64,
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.ink,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  active: { borderColor: P.red },
  // With an opacity of 0 it would not exist for a screen reader on Android.
  field: { ...StyleSheet.absoluteFill, color: 'transparent' },
});
