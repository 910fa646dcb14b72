/*
 * Shows sizes as chips of which several can be chosen. It keeps no state: each tap hands the
 * caller a whole new list, and the marks follow from `value`.
 */
import { Chip } from '@/ui/buttons/Chip';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  sizes: readonly string[];
  /** In the order they were tapped. */
  value: readonly string[];
  onChange: (sizes: string[]) => void;
  label: string;
  hint?: string;
}

/** Any number of sizes. A second tap takes one out again. */
export function SizeSelector({ sizes, value, onChange, label, hint }: Props) {
  // A new size goes to the end, which keeps the order of tapping. With S and M chosen, a tap on S
  // leaves M, and another gives M, S. `value` itself is not changed.
  const toggle = (size: string) =>
    onChange(value.includes(size) ? value.filter((other) => other !== size) : [...value, size]);

  return (
    <FieldFrame label={label} hint={hint}>
      <View style={styles.chips}>
        {sizes.map((size) => (
          <Chip key={size} label={size} selected={value.includes(size)} onPress={() => toggle(size)} />
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
