/*
 * Shows a member's saved story drafts as a row of cards, each of which can be opened or deleted.
 * The list is loaded for `userId` and loaded again whenever `storyDraftsChanged` fires, so a
 * deletion does not edit the list here. The editor also receives `reload`, to refresh the row from
 * there.
 */
import { useEffect } from 'react';

import { normalizeMediaUrl } from '@/core/media/normalizeMediaUrl';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { files } from '@/platform/files';
import { storyDraftThumb, type StoryDraft } from '@/social/stories/drafts/StoryDraft';
import { deleteStoryDraft, listStoryDrafts, storyDraftsChanged } from '@/social/stories/drafts/storyDrafts';
import { storyStrings } from '@/social/stories/storyStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * A draft without a thumbnail passes its empty value on, and the card then shows just its
 * background and badge.
 */
function pictureOf(draft: StoryDraft) {
  const thumb = storyDraftThumb(draft);
  return thumb && files.toUri(normalizeMediaUrl(thumb));
}

export function DraftsStrip({ userId, cellSize }: { userId: string; cellSize: number }) {
  const strings = usePack(storyStrings);
  // The default keeps `drafts` an array before the first load has ended, so the strip takes no
  // room until there is something to show.
  const { data: drafts = [], reload } = useLoad([userId], () => listStoryDrafts(userId));
  // After a failure the card simply stays.
  const deletion = useSubmit((draftId: string) => deleteStoryDraft(userId, draftId));
  // The subscription's return value is handed to React as the cleanup, which ends it on unmount or
  // when `reload` changes.
  useEffect(() => storyDraftsChanged.subscribe(() => void reload()), [reload]);
  // This must stay below the hooks, because React needs the same hooks on every render, whether or
  // not there are drafts.
  if (drafts.length === 0) return null;

  // A cell of 128 gives a card 115 wide (115.2 rounded) and 161 high.
  const width = Math.round(0.9 * cellSize);
  return (
    <>
      <Typography role="heading" variant="eyebrow" color="mute" style={styles.title}>
        {strings.seDraftsTitle}
      </Typography>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {drafts.map((draft) => (
          <View key={draft.id}>
            <Touchable
              accessibilityLabel={strings.openDraft}
              onPress={() => navigate(screens.createStory, { draft, onRefreshDrafts: reload })}
              style={[styles.card, { width, height: Math.round(1.4 * width) }]}
            >
              <UIImage source={{ uri: pictureOf(draft) }} hideImageDefault style={StyleSheet.absoluteFill} />
              <MediaBadge icon="edit-2" style={styles.pencil} />
            </Touchable>
            <IconButton
              icon="x"
              size={16}
              variant="overMedia"
              label={strings.deleteDraft}
              onPress={() => deletion.submit(draft.id)}
              style={styles.remove}
            />
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * `remove` lies over the card's corner, but its button is a sibling of the `Touchable`, so
 * pressing it does not open the draft. `start` and `end` let both marks change sides in a
 * right-to-left layout.
 */
const styles = StyleSheet.create({
  title: { marginTop: 12, marginHorizontal: 16 },
  row: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: P.surfaceAlt },
  pencil: { top: 8, start: 8 },
  remove: { position: 'absolute', top: 2, end: 2 },
});
