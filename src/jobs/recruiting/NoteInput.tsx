import type { JobApplication } from '@/jobs/client/CorvInJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { useStore } from '@/lib/useStore';
import { StyleSheet, TextInput } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { noteDrafts } from './applicationChanges';

interface Props {
  application: JobApplication;
  onSave: () => void;
}

/** The managers' private note. It is saved when the field loses its focus. */
export function NoteInput({ application: { id, notes = '' }, onSave }: Props) {
  const { notePh, recruiterNote } = useJobStrings();
  const draft = useStore(noteDrafts, (all) => all[id]);

  return (
    <TextInput
      multiline
      accessibilityLabel={recruiterNote}
      placeholder={notePh}
      value={draft?.typed ?? notes}
      onChangeText={(typed) =>
        noteDrafts.update((all) => ({ ...all, [id]: { opened: notes, ...all[id], typed } }))
      }
      onBlur={onSave}
      style={styles.note}
    />
  );
}

const styles = StyleSheet.create({
  note: {
    minHeight: 60,
    maxHeight: 120,
    padding: 10,
    borderRadius: 10,
    fontSize: 13,
    textAlignVertical: 'top',
    backgroundColor: P.surfaceAlt,
  },
});
