import type { ReactElement } from 'react';

import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';
import { openInVideoFeed } from '@/social/post/postNavigation';
import { profileStrings } from '@/social/profile/profileStrings';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { LoadingState } from '@/ui/states/LoadingState';
import { HEIGHT_SCREEN } from '@/ui/theme/scaling';

import { EmptyGrid } from './EmptyGrid';
import { FavCell } from './FavCell';
import { PostTile } from './PostTile';
import { isVideoFile } from './tileMedia';
import { type Shelf, useShelf } from './useShelf';

const LOAD_AHEAD_POINTS = 700;
const EMPTY_TEXTS = {
  posts: 'noPosts',
  reposts: 'noReposts',
  media: 'title_noItem',
  saved: 'title_noItem',
} as const;

interface Props {
  userId: string;
  /** Without one, only the header is drawn. */
  shelf: Shelf | undefined;
  header: ReactElement;
  /** The header still grows. */
  isHeld: boolean;
  onScroll: (offset: number) => void;
}

/** Opens the first of `posts`, with the others after it. */
function openFrom(posts: Post[]) {
  const [first] = posts;
  const file = first?.files[0];
  // The video feed plays nothing of a post without media, so a text or a paywall opens as a card.
  if (isVideoFile(file)) openInVideoFeed(posts, file);
  else navigate(screens.profilePostsFeed, { posts, username: first?.createByUser?.username });
}

/** The hub's one scroll area. It outlives a change of tab, so the sections in its header do too. */
export function ProfilePostGrid({ userId, shelf, header, isHeld, onScroll }: Props) {
  const strings = usePack(profileStrings);
  const source = useShelf(userId, shelf);

  return (
    <PagedList
      source={isHeld && shelf ? { ...source, items: [], hasMore: false, status: 'loading' } : source}
      columns={3}
      header={header}
      refreshable={false}
      skeleton={<LoadingState style={styles.loading} />}
      empty={<EmptyGrid text={strings[EMPTY_TEXTS[shelf ?? 'posts']]} />}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
      onEndReachedThreshold={LOAD_AHEAD_POINTS / HEIGHT_SCREEN}
      contentContainerStyle={styles.content}
      renderItem={({ item, index }) =>
        shelf === 'saved' ? (
          <FavCell item={item} />
        ) : (
          <PostTile
            post={item}
            startMark={item.repostedBy && 'repeat'}
            onPress={() => openFrom(source.items.slice(index))}
            style={styles.tile}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 140 },
  loading: { minHeight: 200 },
  tile: { aspectRatio: 4 / 5 },
});
