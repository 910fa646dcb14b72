/*
 * Collects a person, a role and an audience, and sends them as a family proposal. The three values
 * are local state, while the sending goes through the editor's `run` under the name 'relative',
 * which is also what closes this form while it is being sent. `busy` disables the button as well.
 */
import { useState } from 'react';

import { FAMILY, familyLabel } from '@/family/extras/extrasLabels';
import { PersonPicker } from '@/family/extras/PersonPicker';
import type { PersonRef } from '@/family/extras/PersonRef';
import { useExtras } from '@/family/extras/useExtras';
import type { Visibility } from '@/family/extras/Visibility';
import { VisibilityPicker } from '@/family/extras/VisibilityPicker';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';

import { changeRelations, proposeFamily } from './relationsApi';
import type { RelationsEditor } from './useRelationsEditor';

/** Proposes a relative, who then has to accept. */
export function NewRelative({ run, busy, isSending }: RelationsEditor) {
  const pack = useExtras();
  const { ui } = pack;
  const [person, setPerson] = useState<PersonRef>();
  const search = useState('');
  // Empty until a role is chosen, which keeps the button disabled.
  const [role, setRole] = useState('');
  const [visibility, setVisibility] = useState<Visibility>('followers');

  // The third argument tells from loaded relations whether this very proposal is there. It
  // compares kind, role and receiver, so a 'sibling' request to user 5 does not pass for a
  // 'cousin' one. Requests are read without their visibility, so that cannot be compared and is
  // handed over separately.
  async function propose(userId: string) {
    await changeRelations(
      ['relative', userId, role],
      () => proposeFamily(userId, role, visibility),
      ({ outgoing }) =>
        outgoing.some(
          ({ kind, relation, to }) => kind === 'family' && relation === role && to?.id === userId,
        ),
      visibility,
    );
    // Reached only if nothing above has thrown, so a refused proposal keeps its person and role
    // for another try. The visibility stays as chosen either way.
    setPerson(undefined);
    setRole('');
  }

  return (
    <Form closed={isSending('relative')}>
      <Typography variant="heading" role="heading">
        {ui.addRelative}
      </Typography>
      <PersonPicker value={person} onPick={setPerson} placeholder={ui.searchPerson} search={search} />
      <FieldFrame label={ui.relation}>
        <BrandSegmented
          options={FAMILY.map((value) => ({ value: value as string, label: familyLabel(pack, value) }))}
          value={role}
          onChange={setRole}
        />
      </FieldFrame>
      <FieldFrame label={ui.visibility}>
        <VisibilityPicker value={visibility} onChange={setVisibility} />
      </FieldFrame>
      <BrandButton
        variant="secondary"
        title={ui.addRelative}
        disabled={!person || !role || busy}
        onPress={() => person && run(() => propose(person.id), ui.sent, 'relative')}
      />
    </Form>
  );
}
