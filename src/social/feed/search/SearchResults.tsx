/*
 * Lists the people, posts or hashtags that match the query and opens the one that is pressed. The
 * query is debounced into a term, the mode picks the search function, and the paged list loads
 * again when either changes. Matches carry a kind, which decides both how a row looks and where a
 * press leads.
 */
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { openProfile } from '@/social/post/postNavigation';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { NoResults } from '@/ui/states/NoResults';
import { P } from '@/ui/theme/P';

import { searchHashtags, searchPeople, type SearchMatch } from './searchApi';

/**
 * The keys are also the type of the mode prop, so a search added here is accepted there at once.
 */
const SEARCHES = { people: searchPeople, hashtag: searchHashtags };
const SEARCH_DELAY_MS = 300;
/**
 * Shared by the avatar and the hashtag tile, so the titles line up in both kinds of row.
 */
const PICTURE_SIZE = 46;

interface Props {
  mode: keyof typeof SEARCHES;
  query: string;
  /** Runs just before a match opens. */
  onOpen: () => void;
}

export function SearchResults({ mode, query, onOpen }: Props) {
  // Only the text is delayed. A change of mode searches at once, with the term that has settled so
  // far.
  const term = useDebouncedValue(query, SEARCH_DELAY_MS);
  // The whole answer is one page, so hasMore is false. The mode belongs in the key because the
  // same term finds other things on the other tab.
  const matches = usePagedList(
    [mode, term],
    async () => ({ items: await SEARCHES[mode](term), hasMore: false }),
    ({ key }) => key,
  );

  // onOpen goes first: the search is recorded and the modal told to close before the next screen
  // is asked for.
  function onPressSearchedVal(match: SearchMatch) {
    onOpen();
    if (match.kind === 'user') openProfile(match.userId);
    else if (match.kind === 'post') navigate(screens.comments, { item: match.post });
    else navigate(screens.hashtagScr, { data: match.hashtag });
  }

  return (
    <PagedList
      source={matches}
      refreshable={false}
      empty={<NoResults />}
      renderItem={({ item }) => <MatchRow match={item} onPress={() => onPressSearchedVal(item)} />}
    />
  );
}

/**
 * People and posts share one look, with a picture and a handle. A match without a handle has no
 * subtitle.
 */
function MatchRow({ match, onPress }: { match: SearchMatch; onPress: () => void }) {
  const look =
    match.kind === 'hashtag'
      ? {
          title: match.hashtag.hashTagName,
          subtitle: `${match.hashtag.numberOfPosts} post`,
          leading: (
            <View style={styles.tile}>
              <Icon name="hash" size={22} color={P.onYellow} />
            </View>
          ),
        }
      : {
          title: match.title,
          subtitle: match.handle,
          leading: <InitialAvatar uri={match.pictureUrl} name={match.title} size={PICTURE_SIZE} />,
        };
  return <ListRow {...look} chevron onPress={onPress} style={styles.row} />;
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  tile: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: P.yellow,
  },
});
