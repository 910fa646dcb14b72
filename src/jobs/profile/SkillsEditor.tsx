import { useRef, useState } from 'react';

import { fill } from '@/i18n/fill';
import { CorvIn } from '@/jobs/client/CorvIn';
import type { CorvInSkill } from '@/jobs/client/CorvInProfile';
import { headChanges, OWN_HEAD } from '@/jobs/entries/entryChanges';
import { useCorvInStrings } from '@/jobs/kit/useCorvInStrings';
import { createQueue } from '@/lib/createQueue';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

/** Each change is stored at once, apart from the form around it. */
export function SkillsEditor({ stored }: { stored: CorvInSkill[] }) {
  const strings = useCorvInStrings();
  const [skills, showSkills] = useState(stored);
  const [text, setText] = useState('');
  // Every answer is the whole list, so the calls take turns.
  const [inTurn] = useState(createQueue);
  const adding = useRef(new Set<string>());

  async function add() {
    const name = text.trim();
    if (!name || adding.current.has(name)) return;
    adding.current.add(name);
    try {
      setSkills(await inTurn(() => CorvIn.addSkill(name)));
      setText((now) => (now === text ? '' : now));
    } catch {
      toast.show(strings.skillNotAdded);
    } finally {
      adding.current.delete(name);
    }
  }

  function setSkills(next: CorvInSkill[]) {
    showSkills(next);
    headChanges.note(OWN_HEAD.id, { skills: next });
  }

  const remove = (id: string) => inTurn(() => CorvIn.deleteSkill(id)).then(setSkills, () => undefined);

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
