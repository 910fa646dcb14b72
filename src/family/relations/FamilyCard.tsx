/*
 * Draws the family half of the relations editor: existing links, the member's family requests that
 * still wait, and the form for a new relative. The lists come in through the `relations` prop, and
 * changes go out through `editor`. A row hands its server call to `run` and, once that call has
 * resolved, writes the result into the loaded data with `relations.update`. Neither component here
 * holds state of its own.
 */
import { dotted } from '@/core/format/dotted';
import { ExtrasCard } from '@/family/extras/ExtrasCard';
import { familyLabel } from '@/family/extras/extrasLabels';
import { PersonLine } from '@/family/extras/PersonLine';
import { nameOf } from '@/family/extras/PersonRef';
import { useExtras } from '@/family/extras/useExtras';
import { VisibilityPicker } from '@/family/extras/VisibilityPicker';
import { IconButton } from '@/ui/buttons/IconButton';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { NewRelative } from './NewRelative';
import type { FamilyLink, ProfileRelations } from './ProfileRelations';
import { Proposal } from './Proposal';
import { removeFamily, setRelationVisibility } from './relationsApi';
import type { RelationsEditor } from './useRelationsEditor';

interface Props {
  relations: ProfileRelations;
  editor: RelationsEditor;
}

/**
 * Partner and family requests share `outgoing`, hence the filter on `kind`: of one 'partner' and
 * two 'family' requests, two appear here. The text for an empty list looks at `family` alone, so
 * it can stand above a proposal that is still pending.
 */
export function FamilyCard({ relations: { family, outgoing }, editor }: Props) {
  const pack = useExtras();
  const { ui } = pack;

  return (
    <ExtrasCard title={ui.familyTitle}>
      {family.length === 0 && <Typography color="mute">{ui.noFamily}</Typography>}
      {family.map((link) => (
        <Relative key={link.user.id} link={link} editor={editor} />
      ))}
      {outgoing
        .filter(({ kind }) => kind === 'family')
        .map((request) => (
          <Proposal
            key={request.id}
            request={request}
            title={dotted(
              nameOf(request.to),
              familyLabel(pack, request.relation, request.to?.gender),
              ui.pending,
            )}
            editor={editor}
          />
        ))}
      <NewRelative {...editor} />
      <Typography variant="caption">{ui.expiresInfo}</Typography>
      <Typography variant="caption">{ui.removedInfo}</Typography>
    </ExtrasCard>
  );
}

interface RelativeProps {
  link: FamilyLink;
  editor: RelationsEditor;
}

/**
 * Both actions call `show` only after the server call has resolved, so a failure leaves the row as
 * it was. `show` swaps the entry of this user for the list it is given: of [A, B, C], removing B
 * with `show([])` leaves [A, C], while a new visibility puts the changed link in B's old place.
 */
function Relative({ link, editor: { relations, run } }: RelativeProps) {
  const pack = useExtras();
  const { user, relation, visibility } = link;
  const remove = `${pack.ui.remove}: ${nameOf(user)}`;

  /** What was done shows at once, for the reload may fail. */
  const show = (links: FamilyLink[]) =>
    relations.update(({ family, ...own }) => ({
      ...own,
      family: family.flatMap((known) => (known.user.id === user.id ? links : [known])),
    }));

  return (
    <View>
      <PersonLine
        person={user}
        subtitle={familyLabel(pack, relation, user.gender)}
        action={
          <IconButton
            icon="trash-2"
            color={P.redText}
            label={remove}
            onPress={() => run(() => removeFamily(user.id).then(() => show([])))}
          />
        }
      />
      <VisibilityPicker
        value={visibility}
        onChange={(value) =>
          run(() => setRelationVisibility(value, user.id).then(() => show([{ ...link, visibility: value }])))
        }
      />
    </View>
  );
}
