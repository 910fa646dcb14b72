/*
 * Shows the screen where members edit their relations: a row for waiting requests, the status card
 * and the family card. One editor from useRelationsEditor supplies the loaded relations and is
 * handed to both cards, so they work through the same object. The cards are drawn inside Loaded,
 * which passes them the relations.
 */
import { useExtras } from '@/family/extras/useExtras';
import { useKept } from '@/lib/useChanged';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { FamilyCard } from './FamilyCard';
import type { RelationRequest } from './ProfileRelations';
import { relationRequestChanges } from './relationRequestChanges';
import { StatusCard } from './StatusCard';
import { useRelationsEditor } from './useRelationsEditor';

export function EditRelationsScreen() {
  const { ui } = useExtras();
  const editor = useRelationsEditor();

  return (
    <BrandScreen title={ui.familyTitle} contentStyle={styles.cards}>
      <Loaded source={editor.relations}>
        {(relations) => (
          <>
            <RequestsRow incoming={relations.incoming} />
            <StatusCard relations={relations} editor={editor} />
            <FamilyCard relations={relations} editor={editor} />
          </>
        )}
      </Loaded>
    </BrandScreen>
  );
}

function RequestsRow({ incoming }: { incoming: RelationRequest[] }) {
  const { ui } = useExtras();
  // The count comes from the list that useKept gives back, not from incoming itself. Two requests
  // in it write "(2)" after the title.
  const { length } = useKept(relationRequestChanges, incoming, ({ id }) => id);
  // With no requests left the row disappears. This check stays below the hooks, which have to run
  // at each render.
  if (length === 0) return null;
  return (
    <BrandRow
      icon="user-check"
      label={`${ui.requestsTitle} (${length})`}
      onPress={() => navigate(screens.relationRequests)}
    />
  );
}

const styles = StyleSheet.create({ cards: { gap: 16 } });
