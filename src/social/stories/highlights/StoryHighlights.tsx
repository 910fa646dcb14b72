/*
 * Loads the highlights of one profile, shows them as a sideways row and opens the viewer or the
 * edit sheet for the one that is pressed. A single `opened` state tells both which highlight is
 * open and in which way, so the two are not shown together. The list is loaded again on return to
 * the screen and whenever a change is announced.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { EditHighlightSheet } from './EditHighlightSheet';
import type { Highlight } from './Highlight';
import { useOnHighlightsChanged } from './highlightChanges';
import { HighlightCircle, NewHighlightCircle } from './HighlightCircle';
import { fetchProfileHighlights } from './highlightsApi';
import { highlightStrings } from './highlightStrings';
import { HighlightViewer } from './HighlightViewer';

/** The row of a member's highlights on the profile. */
export function StoryHighlights({ userId, isOwn }: { userId: string; isOwn: boolean }) {
  const strings = usePack(highlightStrings);
  // The list is also empty before any data has come, so emptiness alone does not prove that there
  // are no highlights. The owner's hint therefore waits for the status 'ready' as well.
  const { data: highlights = [], status, reload } = useLoad([userId], () => fetchProfileHighlights(userId));
  // Keeps the highlight itself and not its id, so a reload that brings other objects does not
  // change what an open viewer or sheet works on.
  const [opened, setOpened] = useState<{ highlight: Highlight; to: 'watch' | 'edit' }>();
  /** Nothing that was opened since. */
  const close = () => setOpened((now) => (now === opened ? undefined : now));
  // Holds back the row and the hint, but not a viewer or sheet that is already open.
  const isLate = useTurn(status === 'loading', status === 'failed');
  useOnReturn(useIsWatched(), reload);
  // Brings in changes made elsewhere, such as a removal or deletion in the viewer opened from
  // here.
  useOnHighlightsChanged(reload);

  return (
    <>
      {!isLate && highlights.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {highlights.map((highlight) => (
            <Touchable
              key={highlight.id}
              onPress={() => setOpened({ highlight, to: 'watch' })}
              onLongPress={isOwn ? () => setOpened({ highlight, to: 'edit' }) : undefined}
              style={styles.item}
            >
              <HighlightCircle cover={highlight.cover} />
              <Typography variant="caption" color="ink" numberOfLines={1} style={styles.title}>
                {highlight.title}
              </Typography>
            </Touchable>
          ))}
        </ScrollView>
      )}
      {!isLate && highlights.length === 0 && isOwn && status === 'ready' && (
        <View style={[styles.row, styles.empty]}>
          <NewHighlightCircle />
          <Typography variant="caption" color="mute" numberOfLines={2} style={styles.hint}>
            {strings.hlEmptyOwn}
          </Typography>
        </View>
      )}
      {opened?.to === 'watch' && (
        <HighlightViewer
          highlight={opened.highlight}
          isOwn={isOwn}
          onClose={close}
          onEdit={() => setOpened({ ...opened, to: 'edit' })}
        />
      )}
      {opened?.to === 'edit' && <EditHighlightSheet highlight={opened.highlight} onClose={close} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  item: { width: 68, alignItems: 'center', gap: 4 },
  title: { maxWidth: '100%' },
  empty: { flexDirection: 'row', alignItems: 'center' },
  hint: { flex: 1 },
});
