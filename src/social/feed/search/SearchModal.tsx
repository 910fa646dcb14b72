/*
 * Lays the search out over the whole screen: the input, the tabs and, below them, either things to
 * discover or the matches. The text and the mode come from useFeedSearch, and the trimmed text
 * decides which content is drawn. Whatever is opened from that content reports back through
 * onOpen, which records the search and closes the modal. The navigation itself is left to the
 * content.
 */
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ExploreGrid } from '@/social/discover/explore/ExploreGrid';
import { SuggestedAccountsGrid } from '@/social/discover/people/SuggestedAccountsGrid';
import { PostSearchResults } from '@/social/discover/posts/PostSearchResults';
import { feedStrings } from '@/social/feed/feedStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { TabStrip, type Tab } from '@/ui/list/TabStrip';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { SearchDiscovery } from './SearchDiscovery';
import { SearchResults } from './SearchResults';
import { useFeedSearch, type SearchMode } from './useFeedSearch';

/** The feed's search. Until something is typed it shows what there is to discover. */
export function SearchModal({ onClose }: { onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  const { top, bottom } = useSafeAreaInsets();
  const { text, setText, mode, setMode, recordSearch, discovery } = useFeedSearch();
  // Only spaces count as nothing typed. The input keeps the untrimmed text, or a space between two
  // words would vanish while it is being typed.
  const query = text.trim();

  const tabs: Tab<SearchMode>[] = [
    { key: 'people', label: strings.searchPeople },
    { key: 'posts', label: strings.searchPosts },
    { key: 'hashtag', label: strings.searchHashtags },
  ];

  // Shared by the discover content and the results. It records the text as typed, which is empty
  // or blank when something was opened from the discover content.
  function onOpen() {
    Keyboard.dismiss();
    recordSearch(text);
    onClose();
  }

  function renderContent() {
    // The tabs stay in sight here, but the mode has no effect on the content until there is a
    // query.
    if (!query) {
      return (
        <ExploreGrid
          onOpen={onOpen}
          header={
            <>
              <SearchDiscovery {...discovery} />
              <SuggestedAccountsGrid onOpen={onOpen} />
            </>
          }
        />
      );
    }
    // Posts have a list of their own. Taking 'posts' out here also narrows the mode to the two
    // that SearchResults accepts.
    return mode === 'posts' ? (
      <PostSearchResults query={query} onOpen={onOpen} />
    ) : (
      <SearchResults mode={mode} query={query} onOpen={onOpen} />
    );
  }

  // Leaving by the back arrow or a close request calls onClose directly, so it does not pass
  // through recordSearch. Submitting the keyboard takes the same path as picking a suggested term.
  return (
    <Modal animationType="fade" aria-label={common.search} onRequestClose={onClose}>
      <View style={[styles.page, { paddingTop: top + 8, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <IconButton icon="chevron-left" size={24} label={common.back} onPress={onClose} />
          <SearchInput
            autoFocus
            placeholder={strings.searchPlaceholder}
            value={text}
            onChangeText={setText}
            onSubmitEditing={() => discovery.onPickTerm(text)}
            style={styles.input}
          />
        </View>
        <TabStrip tabs={tabs} selected={mode} onSelect={setMode} />
        {renderContent()}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.bg },
  bar: { flexDirection: 'row', alignItems: 'center', paddingStart: 4, paddingEnd: 16 },
  input: { flex: 1 },
});
