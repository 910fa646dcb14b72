/*
 * Draws a count that its parent owns: a press only hands the next number to `onChange`, and the
 * text changes once the new `value` comes back. The bounds are kept by disabling the buttons, not
 * by clamping, so a value outside them is drawn as it is. While busy, both buttons are disabled
 * and a spinner takes the number's place.
 */
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  value: number;
  onChange: (value: number) => void;
  /** With 0, the last one can be thrown away. */
  min?: number;
  max?: number;
  /** For screen readers: "One fewer" and "One more". */
  fewer: string;
  more: string;
  busy?: boolean;
  variant?: 'soft' | 'outlined';
}

/** A quantity between two buttons. */
export function Stepper({
  value,
  onChange,
  min = 1,
  max = Infinity,
  fewer,
  more,
  busy,
  variant = 'soft',
}: Props) {
  const { remove } = useStrings();
  // With `min` 0 and a value of 1, minus turns into the bin and gives 0. At 0 the bin stays but is
  // disabled, as 0 <= 0.
  const isLast = min === 0 && value <= 1;
  return (
    <View style={[styles.stepper, styles[variant]]}>
      <IconButton
        icon={isLast ? 'trash-2' : 'minus'}
        label={isLast ? remove : fewer}
        size={16}
        disabled={busy || value <= min}
        onPress={() => onChange(value - 1)}
      />
      <View style={styles.count}>
        {busy ? (
          <ActivityIndicator aria-hidden size="small" color={P.ink} />
        ) : (
          <Text aria-live="polite" style={styles.value}>
            {value}
          </Text>
        )}
      </View>
      <IconButton
        icon="plus"
        label={more}
        size={16}
        disabled={busy || value >= max}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: 999 },
  soft: { backgroundColor: P.surfaceAlt },
  outlined: {
    alignSelf: 'flex-start',
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surface,
  },
  count: { minWidth: 24, alignItems: 'center' },
  value: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, color: P.ink },
});
