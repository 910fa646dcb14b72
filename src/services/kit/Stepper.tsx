/*
 * Shows a number between two buttons that lower or raise it by one. It keeps no state: the new
 * value goes to `onChange`, and the caller must pass it back as `value`.
 */
import { clamp } from 'es-toolkit';

import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  /** For screen readers: "One fewer" and "One more". */
  fewer: string;
  more: string;
}

/** A quantity. Below 1 it takes the thing away, where `min` allows that. */
export function Stepper({ value, onChange, min = 0, max = 20, fewer, more }: Props) {
  // Clamped at both ends, so at 20 of 20 a press on plus reports 20 again.
  const step = (by: number) => onChange(clamp(value + by, min, max));
  // The bin shows only where the next press reaches 0. With `min` 1 the minus stays, and 1 remains
  // 1.
  return (
    <View style={styles.stepper}>
      <IconButton
        icon={value <= 1 && min === 0 ? 'trash-2' : 'minus'}
        label={fewer}
        size={18}
        onPress={() => step(-1)}
      />
      <Text aria-live="polite" style={styles.value}>
        {value}
      </Text>
      <IconButton icon="plus" label={more} size={18} onPress={() => step(1)} />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 999,
    backgroundColor: P.surface,
  },
  value: { minWidth: 24, textAlign: 'center', fontFamily: fonts.PoppinsSemiBold, fontSize: 16 },
});
