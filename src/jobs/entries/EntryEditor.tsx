/*
 * Lays out the editor of an entry: the save button in the header, the fields with their problems,
 * and below them a delete button if the entry exists already. Saving is left to the screen's
 * onSave, which can check the fields first, while a deletion goes straight to the form's run and
 * gets its failure text here. The form's sending state drives both the header button and the
 * screen.
 */
import type { ReactNode } from 'react';

import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import type { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { StyleSheet } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import type { EntryAction, EntryForm } from './useEntryForm';

interface Props {
  title: string;
  /**
   * Open to a form of any fields, since only running an action and its state matter here.
   */
  form: Pick<EntryForm<object>, 'run' | 'sending'>;
  fields: Pick<ReturnType<typeof useFieldProblems>, 'shown'>;
  onSave: () => void;
  /** For an entry that exists already. */
  deletion: (Omit<EntryAction, 'failed'> & { title: string }) | undefined;
  /** The fields. */
  children: ReactNode;
}

/** The page on which an entry of the profile is made, changed or deleted. */
export function EntryEditor({ title, form: { run, sending }, fields, onSave, deletion, children }: Props) {
  const strings = useCorvInStrings();
  return (
    <BrandScreen
      title={title}
      right={<BrandHeaderAction title={strings.save} loading={sending.busy} onPress={onSave} />}
      sending={sending}
    >
      <FieldProblems value={fields.shown}>{children}</FieldProblems>
      {deletion && (
        <BrandButton
          variant="danger"
          icon="trash-2"
          title={deletion.title}
          onPress={() => run({ ...deletion, failed: () => strings.error })}
          style={styles.deletion}
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ deletion: { marginTop: 24 } });
