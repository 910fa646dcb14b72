/*
 * Shows the rights of one section as chips and reports what a press would lead to. It holds no
 * selection of its own: a chip changes only when new tasks come in.
 */
import { partition } from 'es-toolkit';

import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { StaffTask } from './staffRecords';

type OnTasksChange = (title: string, ids: string[]) => void;

interface Props {
  title: string;
  tasks: StaffTask[];
  /** Told all the chosen ids of the section, after one was chosen. */
  onSelectedTasksChange: OnTasksChange;
  /** Told all the ids that are not chosen, after one was taken back. */
  onUnselectedTasksChange: OnTasksChange;
}

export function TaskSection({ title, tasks, onSelectedTasksChange, onUnselectedTasksChange }: Props) {
  const [selected, unselected] = partition(tasks, (task) => task.selected);
  // Adds the pressed task to the group it moves into, which can't contain it yet, so no id comes
  // twice. With 11 and 12 selected and 13 not, pressing 12 reports ['13', '12'] as unselected, and
  // pressing 13 reports ['11', '12', '13'] as selected.
  const withTask = (others: StaffTask[], { id }: StaffTask) => [...others.map((other) => other.id), id];
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <Typography variant="strong">{title}</Typography>
      <View style={styles.chips}>
        {tasks.map((task) => (
          <Chip
            key={task.id}
            label={task.subtask}
            selected={task.selected}
            onPress={() =>
              task.selected
                ? onUnselectedTasksChange(title, withTask(unselected, task))
                : onSelectedTasksChange(title, withTask(selected, task))
            }
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
