/*
 * Suggests hashtags for the word being typed. Requests follow the debounced `query`, while the
 * rows are filtered by the current `keyword`, so the list narrows at once and new results join it
 * later.
 */
import { Fennik } from '@/core/api/Fennik';
import { matcherFor } from '@/lib/matcherFor';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

const TYPING_PAUSE_MS = 200;

interface Hashtag {
  id: string;
  name: string;
}

/**
 * Entries without a name are dropped. A leading '#' is cut because the row adds its own: '#lake'
 * becomes 'lake' and shows as '#lake', not '##lake'. The name stands in for a missing id, since
 * rows need a key.
 */
async function getHasTagList(query: string): Promise<Hashtag[]> {
  return readList(readRecord(unwrapData(await Fennik.getHasTag(query))).items, (entry) => {
    const item = readRecord(readRecord(entry).item);
    const name = readText(item.name)?.replace(/^#/, '');
    return name ? { id: readId(item.id) ?? name, name } : undefined;
  });
}

export function HashtagSuggestions({
  keyword,
  onSelect,
}: {
  keyword: string;
  onSelect: (hashtag: Hashtag) => void;
}) {
  const query = useDebouncedValue(keyword, TYPING_PAUSE_MS);
  const { data } = useLoad(['hashtags', query], () => getHasTagList(query));
  // The last list stays until the next arrives.
  const fits = matcherFor(keyword);
  // The kept list may belong to an earlier query, so names that no longer fit are hidden.
  const matching = (useLastPresent(data) ?? []).filter(({ name }) => fits(name));
  if (matching.length === 0) return null;

  return (
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="always" style={styles.box}>
      {matching.map((hashtag) => (
        <ListRow key={hashtag.id} title={`#${hashtag.name}`} onPress={() => onSelect(hashtag)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    maxHeight: 340,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
});
