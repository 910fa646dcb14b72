/*
 * Draws a row of chips of which at most one is selected, and reports each tap. The selection is
 * kept here, so it shows even if the parent never passes it back.
 */
import { useState } from 'react';

import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  choices: readonly { label: string; value: string }[];
  selected?: string;
  onChipPress: (value: string) => void;
}

/** One of a few, which can be changed but not taken back. */
export function Chips({ choices, selected, onChipPress }: Props) {
  const [given, setGiven] = useState(selected);
  const [current, setCurrent] = useState(selected);
  // Follows the parent during the render itself, so the old chip is not painted first. Remembering
  // the given value ends the repeat: it runs once per changed prop. A change to nothing leaves the
  // current chip selected.
  if (selected !== given) {
    setGiven(selected);
    if (selected) setCurrent(selected);
  }

  return (
    <View style={styles.row}>
      {choices.map(({ label, value }) => (
        <Chip
          key={value}
          label={label}
          selected={value === current}
          onPress={() => {
            setCurrent(value);
            onChipPress(value);
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
