/*
 * Shows a signed-in member's drafts and scheduled posts behind two tabs, with a count on each.
 * Both lists load whichever tab is open, since the labels need their lengths. They reload on
 * separate signals: drafts when the stored list changes, scheduled posts after a publish, and both
 * when the panel is watched again. Loading the scheduled posts can itself change the drafts, which
 * then reload through their own signal.
 */
import { useEffect, useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { composeStrings } from '@/social/compose/composeStrings';
import { useOnPublished } from '@/social/post/upload/useOnPublished';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';

import { DraftRow } from './DraftRow';
import { listDrafts, onDraftsChanged } from './postDrafts';
import { ScheduledList } from './ScheduledList';
import { loadScheduled } from './scheduledPosts';

/**
 * Two drafts give "Drafts · 2". An empty list and one that has not loaded both give the bare
 * label.
 */
const counted = (label: string, items?: unknown[]) => (items?.length ? `${label} · ${items.length}` : label);

/** The member's drafts and scheduled posts. It is drawn inside the profile's scroll area. */
export function DraftsPanel() {
  const userId = useCurrentUser()?.id;
  return userId ? <Lists userId={userId} /> : null;
}

function Lists({ userId }: { userId: string }) {
  const strings = usePack(composeStrings);
  const [tab, setTab] = useState<'drafts' | 'scheduled'>('drafts');
  // A copy of a post whose withdrawal is uncertain is left out, or the post could show up under
  // both tabs.
  const drafts = useLoad(['drafts', userId], async () =>
    (await listDrafts(userId)).filter(({ copyOf }) => !copyOf),
  );
  const scheduled = useLoad(['scheduled', userId], () => loadScheduled(userId));
  const reloadDrafts = drafts.reload;

  // What the subscription returns serves as the effect's cleanup.
  useEffect(() => onDraftsChanged(() => void reloadDrafts()), [reloadDrafts]);
  useOnPublished(scheduled.reload);
  // The two may run side by side: if settling a withdrawal rewrites the drafts after they were
  // read, the change signal reads them again.
  useOnReturn(useIsWatched(), () => Promise.all([drafts.reload(), scheduled.reload()]));

  return (
    <View style={styles.panel}>
      <BrandSegmented
        value={tab}
        onChange={setTab}
        options={[
          { value: 'drafts', label: counted(strings.pdDrafts, drafts.data) },
          { value: 'scheduled', label: counted(strings.pdScheduled, scheduled.data) },
        ]}
      />
      {tab === 'scheduled' ? (
        <ScheduledList userId={userId} source={scheduled} onMovedToDrafts={() => setTab('drafts')} />
      ) : (
        <Loaded source={drafts}>
          {(list) =>
            list.length === 0 ? (
              <EmptyState icon="edit-3" title={strings.pdNoDrafts} subtitle={strings.pdNoDraftsHint} />
            ) : (
              list.map((draft) => <DraftRow key={draft.id} userId={userId} draft={draft} />)
            )
          }
        </Loaded>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 12, padding: 16 } });
