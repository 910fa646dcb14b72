/*
 * Edits the note on one application. What is typed goes to noteDrafts and not into the component's
 * state, so it is still there when the card is mounted again in another column. Leaving the field
 * calls `onSave`, and the parent does the saving.
 */
import type { JobApplication } from '@/jobs/client/CorvInJob';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { typedTexts } from '@/lib/typedTexts';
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
  const draft = useStore(typedTexts, () => noteDrafts.get(id));

  // The order of the spread matters. `opened` is set by the first change and then kept from the
  // older draft, even if `notes` is read anew in between, since joinNotes compares against the
  // note that the typing began with. An emptied field counts as typed, because `??` lets ''
  // through.
  return (
    <TextInput
      multiline
      accessibilityLabel={recruiterNote}
      placeholder={notePh}
      value={draft?.typed ?? notes}
      onChangeText={(typed) => noteDrafts.set(id, { opened: notes, ...noteDrafts.get(id), typed })}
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
