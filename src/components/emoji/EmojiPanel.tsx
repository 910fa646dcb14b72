/*
 * Shows a grid of emojis under category tabs and a search field, and reports each pick to its
 * parent. The catalogue and the recently used emojis are loaded separately, and the tab and the
 * search text decide which of them fills the grid. A pick is also remembered, so that it can lead
 * the recent ones later.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { useLoad } from '@/lib/useLoad';
import { FlashList } from '@/platform/FlashList';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchInput } from '@/ui/list/SearchInput';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { NoResults } from '@/ui/states/NoResults';

import { loadEmojis, readRecentEmojis, rememberEmoji } from './emojiCatalogue';
import { emojiStrings } from './emojiStrings';

/**
 * Each first entry is at once the tab's key, the key of its label in `emojiStrings` and the
 * group's name in the catalogue. `recent` is the exception, having no group there. The second
 * entry is the icon.
 */
const GROUPS = [
  ['recent', 'clock'],
  ['smileys_emotion', 'smile'],
  ['people_body', 'user'],
  ['animals_nature', 'feather'],
  ['food_drink', 'coffee'],
  ['travel_places', 'map'],
  ['activities', 'award'],
  ['objects', 'headphones'],
  ['symbols', 'heart'],
  ['flags', 'flag'],
] as const;

/** Every emoji, by category or by English name. It fills its parent. */
export function EmojiPanel({ onPick }: { onPick: (emoji: string) => void }) {
  const { noDataFound } = useStrings();
  const strings = usePack(emojiStrings);
  const all = useLoad([], loadEmojis);
  const recent = useLoad([], readRecentEmojis).data ?? [];
  // Undefined until a tab or an emoji is pressed, so that the default below can still change when
  // the recent emojis arrive.
  const [chosenGroup, setGroup] = useState<(typeof GROUPS)[number][0]>();
  const [text, setText] = useState('');
  const group = chosenGroup ?? (recent.length > 0 ? 'recent' : 'smileys_emotion');
  // Trimmed, so typing only spaces does not count as a search.
  const word = text.trim();
  const fits = matcherFor(word);
  // A search runs over every category, whatever tab is selected. The result is undefined until the
  // catalogue has loaded, and empty for `recent` without a search, where the grid takes the stored
  // list instead.
  const matching = all.data
    ?.filter((entry) => (word ? fits(entry.name) : entry.group === group))
    .map(({ emoji }) => emoji);

  function pick(emoji: string) {
    // Not awaited, so storage does not hold up the pick.
    void rememberEmoji(emoji);
    // The first one that was ever used must not lead away from here.
    setGroup(group);
    onPick(emoji);
  }

  // The grid's key changes with the word or the tab, which builds a new list that starts at the
  // top instead of keeping the old scroll position.
  return (
    <View style={styles.panel}>
      <TabStrip
        tabs={GROUPS.map(([key, icon]) => ({ key, icon, label: strings[key] }))}
        selected={group}
        onSelect={setGroup}
      />
      <SearchInput
        value={text}
        onChangeText={setText}
        placeholder={strings.search}
        busy={all.status === 'loading'}
        style={styles.search}
      />
      <FlashList
        key={word || group}
        data={group === 'recent' && !word ? recent : matching}
        numColumns={8}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          all.status === 'loading' ? null : word ? <NoResults /> : <EmptyState title={noDataFound} />
        }
        renderItem={({ item }) => (
          <Touchable onPress={() => pick(item)} style={styles.cell}>
            <Text style={styles.emoji}>{item}</Text>
          </Touchable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  search: { marginHorizontal: 12, marginVertical: 8 },
  cell: { height: 46, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 26 },
});
