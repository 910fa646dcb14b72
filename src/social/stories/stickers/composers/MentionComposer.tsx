/*
 * Finds a member to mention: typed text is tidied, left to settle, searched for, and shown as rows
 * to press. Pressing a row calls `onPick` at once, so the sheet gets no `onDone` and shows no Done
 * button. The rows sit inside a boundary, apart from the field, so that a row that fails to draw
 * leaves the field in place.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { PersonRow } from '@/social/stories/stickers/PersonRow';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { ActivityIndicator, ScrollView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Field } from './Field';
import { FormSheet } from './FormSheet';
import { MentionBoundary } from './MentionBoundary';
import { searchMentions, type MentionCandidate } from './searchMentions';

/**
 * Counted after the spaces and the "@" are taken off.
 */
const MIN_SEARCH_LENGTH = 2;
const SEARCH_DELAY_MS = 350;

interface SearchProps {
  meId?: string;
  onPick: (candidate: MentionCandidate) => void;
}

export function MentionComposer({
  meId,
  onPick,
  ...sheet
}: SearchProps & { visible: boolean; onClose: () => void }) {
  const strings = usePack(stickerStrings);
  return (
    <FormSheet {...sheet} title={strings.seMention} note={strings.seMentionNote}>
      <MentionSearch meId={meId} onPick={onPick} />
    </FormSheet>
  );
}

function MentionSearch({ meId, onPick }: SearchProps) {
  const strings = usePack(stickerStrings);
  const [query, setQuery] = useState('');
  const typed = query.trim().replace(/^@/, '');
  const settled = useDebouncedValue(typed, SEARCH_DELAY_MS);
  // Both lengths count. Right after "an" is typed, `settled` is still empty and nothing is asked;
  // when "anna" is cut to "a", `settled` still holds "anna", yet the search ends at once.
  const isSearching = Math.min(typed.length, settled.length) >= MIN_SEARCH_LENGTH;
  // The key and the request both use `settled`, so an answer is filed under the text it was asked
  // for.
  const found = useLoad(isSearching ? ['story-mentions', settled] : null, (signal) =>
    searchMentions(settled, signal),
  );
  // Members cannot mention themselves. Without `meId` nobody is left out.
  const candidates = found.data?.filter(({ id }) => id !== meId) ?? [];

  return (
    <>
      <Field
        prefix="@"
        placeholder={strings.seMentionPh}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus
        value={query}
        onChangeText={setQuery}
        trailing={
          found.status === 'loading' && (
            <ActivityIndicator aria-hidden color={P.accent} style={styles.spinner} />
          )
        }
      />
      <MentionBoundary
        fallback={
          <Typography variant="caption" color="mute">
            {strings.seMentionNote}
          </Typography>
        }
      >
        <ScrollView nestedScrollEnabled style={styles.list}>
          {candidates.map((candidate) => (
            <PersonRow
              key={candidate.id}
              username={candidate.username}
              fullName={candidate.fullName}
              avatar={candidate.avatar}
              onPress={() => onPick(candidate)}
            />
          ))}
        </ScrollView>
      </MentionBoundary>
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { marginEnd: 8 },
  list: { maxHeight: 300 },
});
