/*
 * Edits the list of skills together with the text field that feeds it. Both live in the parent's
 * draft, so each action here hands back just the fields that it changes.
 */
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet, View } from '@/ui/primitives';

import { addSkill, type JobDraft } from './jobDraft';

interface Props {
  draft: JobDraft;
  onChange: (fields: Partial<JobDraft>) => void;
}

/** The skills that a post asks for. A tap on one takes it away. */
export function SkillsField({ draft, onChange }: Props) {
  const strings = useJobStrings();
  // One change both extends the list and empties the field. A blank text or a skill that is there
  // already, in whatever case, just empties the field. The chips use the skill as their key and
  // rely on this, as two equal ones would clash.
  const add = () => onChange(addSkill(draft));

  return (
    <View style={styles.block}>
      <BrandInput
        label={strings.fSkills}
        placeholder={strings.skillsHint}
        value={draft.skill}
        onChangeText={(skill) => onChange({ skill })}
        submitBehavior="submit"
        onSubmitEditing={add}
        trailing={<IconButton icon="plus" label={strings.skillsHint} onPress={add} />}
        style={styles.field}
      />
      <View style={styles.skills}>
        {draft.skills.map((skill) => (
          <Chip
            key={skill}
            label={skill}
            trailingIcon="x"
            onPress={() => onChange({ skills: draft.skills.filter((kept) => kept !== skill) })}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  field: { marginTop: 14, marginBottom: 0 },
  skills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
