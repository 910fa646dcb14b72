/*
 * Shows one outgoing request, of either kind, with a button to withdraw it. The parent words the
 * title, and `editor` supplies both the runner for the call and the loaded relations that the
 * request is then taken out of.
 */
import { PersonLine } from '@/family/extras/PersonLine';
import { nameOf } from '@/family/extras/PersonRef';
import { useExtras } from '@/family/extras/useExtras';
import { IconButton } from '@/ui/buttons/IconButton';

import type { RelationRequest } from './ProfileRelations';
import { cancelRelationRequest } from './relationsApi';
import type { RelationsEditor } from './useRelationsEditor';

interface Props {
  request: RelationRequest;
  title: string;
  editor: RelationsEditor;
}

/** A request of the member's own, which they can withdraw until the other has agreed. */
export function Proposal({ request, title, editor: { relations, run } }: Props) {
  const { ui } = useExtras();
  const { id, to } = request;

  // The list changes only after the server call has resolved, so a request that could not be
  // withdrawn stays in sight.
  async function cancel() {
    await cancelRelationRequest(request);
    relations.update(({ outgoing, ...own }) => ({
      ...own,
      outgoing: outgoing.filter((one) => one.id !== id),
    }));
  }

  return (
    <PersonLine
      person={to}
      size={30}
      title={title}
      titleLines={3}
      action={<IconButton icon="x" label={`${ui.cancel}: ${nameOf(to)}`} onPress={() => run(cancel)} />}
    />
  );
}
