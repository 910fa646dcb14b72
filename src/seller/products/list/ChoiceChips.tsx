/*
 * Draws a titled group that holds either a row of chips or the caller's own children. It keeps no
 * state: the caller says which value is chosen and hears of each tap, even on the chip already
 * chosen, so taking a choice back is the caller's decision.
 */
import type { ReactNode } from 'react';

import { sb } from '@/seller/kit/sb';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, Text, View } from '@/ui/primitives';

export interface Choice {
  label: string;
  /**
   * Serves as the React key too, so it must be unique within a section.
   */
  value: string;
}

interface Props {
  title: string;
  choices?: readonly Choice[];
  /**
   * Compared strictly with each value; an empty string marks no chip as long as no choice has that
   * value.
   */
  chosen?: string;
  onPress?: (value: string) => void;
  /** In place of chips. */
  children?: ReactNode;
}

/** One section of the filter and sort sheets. */
export function ChoiceChips({ title, choices = [], chosen, onPress, children }: Props) {
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <Text style={sb.title}>{title}</Text>
      {children ?? (
        <View style={styles.chips}>
          {choices.map(({ label, value }) => (
            <Chip
              key={value}
              label={label}
              selected={value === chosen}
              onPress={() => onPress?.(value)}
              style={styles.chip}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: { minHeight: 40 },
});
