/*
 * Lists the rights of one task as chips under a heading that folds. Only the folding is kept here;
 * which rights are chosen belongs to the parent, which hears of each press through onToggle.
 */
import { useState } from 'react';

import { Chip } from '@/ui/buttons/Chip';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import type { PermissionTask } from './staffRecords';

interface Props {
  task: PermissionTask;
  /**
   * May hold ids of other tasks too, as the row only looks up its own.
   */
  chosenIds: string[];
  onToggle: (id: string) => void;
}

/** Folds its rights away without unchoosing them. */
export function PermissionTaskRow({ task, chosenIds, onToggle }: Props) {
  // Starts folded, and the chips are not mounted until the heading is pressed, so a test has to
  // open the task first.
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={brand.row}>
        <View style={[styles.mark, isOpen && styles.openMark]} />
        <Text style={brand.label}>{task.name}</Text>
      </Touchable>
      {isOpen && (
        <View style={styles.chips}>
          {task.options.map(({ label, id }) => (
            <Chip
              key={id}
              label={label}
              selected={chosenIds.includes(id)}
              onPress={() => onToggle(id)}
              style={styles.chip}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { width: 20, height: 20, borderWidth: 2, borderColor: P.placeholder, borderRadius: 10 },
  openMark: { borderColor: P.success, backgroundColor: P.success },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingBottom: 10 },
  chip: { minWidth: 70, minHeight: 50 },
});
