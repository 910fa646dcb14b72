/*
 * Draws one tab per shop and reports the key of the pressed one through `onSelect`. It holds no
 * state: the caller owns `selected` and must pass the new key back for the highlight to move.
 */
import type { ReactNode } from 'react';

import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Pill {
  /**
   * Identifies the pill to `onSelect` and to React, so it must be unique within the list.
   */
  key: string;
  label: ReactNode;
  /**
   * Painted whether the pill is selected or not. Selection itself only changes the border, so a
   * caller who wants a filled active pill passes this for that one alone.
   */
  fill?: string;
}

interface Props {
  pills: Pill[];
  selected: string;
  onSelect: (key: string) => void;
}

/** Chooses the shop whose products a row shows. A single shop needs no choice. */
export function ShopPills({ pills, selected, onSelect }: Props) {
  if (pills.length < 2) return null;

  return (
    <View role="tablist" style={styles.pills}>
      {pills.map(({ key, label, fill }) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={key === selected}
          hitSlop={4}
          onPress={() => onSelect(key)}
          style={[styles.pill, key === selected && styles.selected, { backgroundColor: fill }]}
        >
          {label}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 16, marginBottom: 4 },
  pill: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: P.line,
    borderRadius: 18,
  },
  selected: { borderColor: P.ink },
});
