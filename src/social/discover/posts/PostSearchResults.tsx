/*
 * Searches posts as the member types and shows them in a paged grid. The trimmed text passes
 * through a delay before it becomes the search term, and a term long enough becomes the key of the
 * post list. Until then a hint takes the grid's place; an empty result and a failure have messages
 * of their own.
 */
import { Keyboard } from 'react-native';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLastPresent } from '@/lib/useLastPresent';
import { discoverStrings } from '@/social/discover/discoverStrings';
import { COLUMNS, GRID_PADDING } from '@/social/discover/useTileSize';
import { usePostList } from '@/social/post/lists/usePostList';
import { openPost } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { PostResultTile } from './PostResultTile';
import { searchPosts } from './searchPosts';

const SEARCH_DELAY_MS = 350;
/**
 * The `u` flag makes the dot match whole code points, so a single emoji made of two UTF-16 units
 * does not pass as two characters. The `s` flag lets it match line breaks too.
 */
const TWO_CODE_POINTS = /^.{2}/su;

interface Props {
  query: string;
  /** Runs just before a post opens. */
  onOpen?: () => void;
}

export function PostSearchResults({ query, onOpen }: Props) {
  const strings = usePack(discoverStrings);
  const typed = query.trim();
  const term = useDebouncedValue(typed, SEARCH_DELAY_MS);
  // Both must be long enough. `term` lags by 350 ms, so checking it alone would keep results on
  // screen after the field is cleared; checking `typed` alone would search for the old, shorter
  // term.
  const isSearching = TWO_CODE_POINTS.test(typed) && TWO_CODE_POINTS.test(term);
  // The key is null while there is nothing to search for. The signal is handed on so that a search
  // no longer wanted can be aborted.
  const posts = usePostList(isSearching ? ['post-search', term] : null, (page, { signal }) =>
    searchPosts(term, page, signal),
  );
  // The last query's posts stay while the next one loads, but not once it has failed.
  const shown = useLastPresent(posts.status === 'loading' ? undefined : posts.items);

  // The order counts: `onOpen` has to run before the navigation starts.
  function open(postId: string) {
    Keyboard.dismiss();
    onOpen?.();
    openPost(postId);
  }

  if (!isSearching) return <Message text={strings.searchPostsHint} />;
  // Pulling to refresh is switched off, so tapping the error message is the way to try again.
  return (
    <PagedList
      source={posts}
      items={shown ?? []}
      columns={COLUMNS}
      refreshable={false}
      skeleton={<LoadingState />}
      empty={<Message text={fill(strings.searchPostsEmpty, { q: term })} />}
      failed={
        <Touchable onPress={() => void posts.reload()}>
          <Message text={strings.searchPostsError} />
        </Touchable>
      }
      renderItem={({ item }) => <PostResultTile post={item} onPress={() => open(item.id)} />}
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.grid}
    />
  );
}

function Message({ text }: { text: string }) {
  return (
    <Typography color="mute" center style={styles.message}>
      {text}
    </Typography>
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: GRID_PADDING, paddingTop: 12, paddingBottom: 80 },
  message: { paddingHorizontal: 24, paddingVertical: 48 },
});
