import { compact } from 'es-toolkit';
import { useState } from 'react';

import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';

export interface ChipChoice {
  label: string;
  value: string;
}

interface Props {
  t1: ChipChoice;
  t2: ChipChoice;
  t3?: ChipChoice;
  selected?: string;
  onChipPress: (value: string) => void;
}

/** One of two or three, which can be changed but not taken back. */
export function Chips({ t1, t2, t3, selected, onChipPress }: Props) {
  const [given, setGiven] = useState(selected);
  const [current, setCurrent] = useState(selected);
  if (selected !== given) {
    setGiven(selected);
    if (selected) setCurrent(selected);
  }

  return (
    <View style={styles.row}>
      {compact([t1, t2, t3]).map(({ label, value }) => (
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
