/*
 * Offers the people who match the mention being typed and hands the chosen one back to the owner.
 * `MentionSuggestions` decides whether there is a mention at all, and `People` does the searching
 * and drawing. Results come from `useMentionSearch`, which waits for a pause of `delayMs`; a tap
 * reports through whichever callbacks were given. Nothing here edits the text field.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { ActivityIndicator, ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useMentionSearch } from './useMentionSearch';

const TYPING_PAUSE_MS = 150;

interface Props {
  /** What follows the "@": empty right after the sign, `undefined` outside a mention. */
  keyword: string | undefined;
  onSelect?: (person: { id: string; name: string }) => void;
  onPickId?: (id: string) => void;
  /** Light on black in either theme. */
  dark?: boolean;
  delayMs?: number;
}

/** The people offered while a mention is being typed. */
export function MentionSuggestions({ keyword, ...props }: Props) {
  // Leaving the mention unmounts `People`, which drops its list and its pending search, so the
  // next mention starts empty. An empty keyword still mounts it and searches for the empty word.
  return keyword === undefined ? null : <People {...props} keyword={keyword.trim()} />;
}

function People({
  keyword,
  onSelect,
  onPickId,
  dark,
  delayMs = TYPING_PAUSE_MS,
}: Props & { keyword: string }) {
  const { people, isLoading } = useMentionSearch(keyword, delayMs);
  // Nothing is drawn before the first search starts, nor after one that found nobody. While a
  // later search runs, the earlier list stays and no spinner replaces it.
  if (people.length === 0 && !isLoading) return null;
  const color = dark ? 'white' : undefined;

  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      style={[styles.box, dark && styles.dark]}
    >
      {people.length === 0 && <ActivityIndicator color={P.mute} style={styles.spinner} />}
      {people.map(({ id, name, url, full }, place) => (
        <Touchable
          key={id}
          onPress={() => {
            // The callbacks are independent: an owner may pass either, both or neither.
            onSelect?.({ id, name });
            onPickId?.(id);
          }}
          style={[styles.row, place > 0 && styles.ruled]}
        >
          <Avatar uri={url} size={34} />
          <View style={styles.names}>
            <Typography variant="strong" color={color} numberOfLines={1}>{`@${name}`}</Typography>
            {full ? (
              <Typography variant="caption" color={color} numberOfLines={1}>
                {full}
              </Typography>
            ) : null}
          </View>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    maxHeight: 220,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  dark: { backgroundColor: P.black },
  spinner: { padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, paddingVertical: 7 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  names: { flex: 1 },
});
