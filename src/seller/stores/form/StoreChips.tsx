import { useState } from 'react';

import { useOnChange } from '@/lib/useOnChange';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  /** Each is at once the value and what it shows. */
  chips: readonly string[];
  selected?: string;
  onChipPress: (chip: string) => void;
}

/** A choice of one that can be changed but never cleared. */
export function StoreChips({ chips, selected, onChipPress }: Props) {
  const [current, setCurrent] = useState(selected);
  useOnChange(selected, () => selected && setCurrent(selected));

  return (
    <View style={styles.row}>
      {chips.map((chip) => (
        <Chip
          key={chip}
          label={chip}
          selected={chip === current}
          onPress={() => {
            setCurrent(chip);
            onChipPress(chip);
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
