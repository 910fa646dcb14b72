/*
 * Shows a member's skills as chips that a press removes, with a field below for adding another.
 * Adding and removing wait their turn in one queue per account, and the list that comes back is
 * noted in headChanges under the own head's id. useChanged reads it there, so the chips follow
 * without a reload of the profile. The typed text lives in the parent, and addSkill is exported,
 * so a skill can be sent from outside this component too.
 */
import { type Dispatch, type SetStateAction, useRef } from 'react';

import { fill } from '@/i18n/fill';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInSkill } from '@/jobs/client/CorvInProfile';
import { headChanges, OWN_HEAD } from '@/jobs/entries/entryChanges';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createQueue } from '@/lib/createQueue';
import { useChanged } from '@/lib/useChanged';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

/** Every answer is the whole list, so the calls take turns, also with one that is on its way when the form is opened again. */
const inTurn = createAccountStore(createQueue);

/**
 * Replaces the whole list under the own head, so a late answer must not overtake a newer one.
 */
const setSkills = (skills: CorvInSkill[]) => headChanges.note(OWN_HEAD.id, { skills });

/**
 * Rejects when the call fails, and then nothing is noted, so the chips stay as they were.
 */
export const addSkill = async (name: string) => setSkills(await inTurn.get()(() => CorvIn.addSkill(name)));

interface Props {
  stored: CorvInSkill[];
  /** One that is typed and not added yet. */
  text: string;
  setText: Dispatch<SetStateAction<string>>;
}

/** Each change is stored at once, apart from the form around it. */
export function SkillsEditor({ stored, text, setText }: Props) {
  const strings = useCorvInStrings();
  const { skills } = useChanged(headChanges, { ...OWN_HEAD, skills: stored });
  // A ref and not state: a second press has to see the name at once, before any new render.
  const adding = useRef(new Set<string>());

  async function add() {
    const name = text.trim();
    if (!name || adding.current.has(name)) return;
    adding.current.add(name);
    try {
      await addSkill(name);
      // Empties the field only if it still holds what was sent. Whoever typed on while "Weaving"
      // was on its way keeps the new text.
      setText((now) => (now === text ? '' : now));
    } catch {
      toast.show(strings.skillNotAdded);
    } finally {
      adding.current.delete(name);
    }
  }

  // A failed removal ends quietly: no list is noted, so the chip stays and can be pressed again.
  const remove = (id: string) =>
    inTurn
      .get()(() => CorvIn.deleteSkill(id))
      .then(setSkills, () => undefined);

  return (
    <FieldFrame label={strings.skills}>
      <View style={styles.skills}>
        {skills.map(({ id, name }) => (
          <Chip
            key={id}
            label={name}
            trailingIcon="x"
            accessibilityLabel={fill(strings.removeSkill, { name })}
            onPress={() => void remove(id)}
          />
        ))}
      </View>
      <BrandInput
        accessibilityLabel={strings.addSkillPh}
        placeholder={strings.addSkillPh}
        value={text}
        onChangeText={setText}
        maxLength={80}
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={() => void add()}
        trailing={<IconButton icon="plus" label={strings.addSkill} onPress={() => void add()} />}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  skills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
});
