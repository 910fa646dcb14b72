/*
 * Draws the feed as a list of post ids and passes what the member does there on to the session's
 * feed. The ids come from the Redux store, while loading, hasMore and error come from feed.state;
 * together they decide between rows, loader, error, empty text and footer. Scrolling tells the
 * feed whether the member has left the top, viewability sets the active row, and reaching the end
 * asks for more.
 */
import type { ReactElement } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import type { store } from '@/core/store/store';
import { usePack } from '@/i18n/usePack';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useStore } from '@/lib/useStore';
import { feedStrings } from '@/social/feed/feedStrings';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ListFooter } from '@/ui/list/ListFooter';
import { ReadingList } from '@/ui/list/ReadingList';
import { useEndOf } from '@/ui/list/useEndOf';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { FeedRow } from './FeedRow';
import type { FeedSession } from './FeedSession';
import { noteScroll, readingOn } from './readingOn';

/** From here down, new posts wait instead of pushing the list. */
const READING_OFFSET = 120;
/**
 * A post counts as in view once it covers half of the viewport, or is wholly visible, for 150 ms.
 * Posts that fly past in a fast scroll don't become active.
 */
const IN_VIEW = { viewAreaCoveragePercentThreshold: 50, minimumViewTime: 150 };

/**
 * The map builds a new array on each call, so this selector needs shallowEqual beside it. With the
 * default comparison every change in the store would redraw the list.
 */
const selectPostIds = (state: ReturnType<typeof store.getState>) =>
  state.appReducer.postList.map(({ id }) => id);

interface Props {
  session: FeedSession;
  header: ReactElement | null;
  onRefresh: () => unknown;
  /** Another one shows the top. */
  topKey: number;
}

/** It holds only the ids, so a change within one post redraws that post's row alone. */
export function FeedList({ session, header, onRefresh, topKey }: Props) {
  const { feed } = session;
  const strings = usePack(feedStrings);
  const postIds = useSelector(selectPostIds, shallowEqual);
  const loading = useStore(feed.state, (state) => state.loading);
  const hasMore = useStore(feed.state, (state) => state.hasMore);
  const error = useStore(feed.state, (state) => state.error);
  const refreshControl = useRefreshControl(
    { refreshing: loading === 'pull', refresh: feed.refresh },
    onRefresh,
  );
  const paddingBottom = useBottomTabBarClearance() + 16;
  const hasPosts = postIds.length > 0;
  const end = useEndOf(postIds);
  // The next one begins at its top.
  useOnUnmount(() => readingOn.set(false));

  function whenEmpty() {
    // The first load has the page's own loader.
    if (loading === 'more') return <LoadingState />;
    // Blank while a load runs, and also before the first one has begun, so the empty text doesn't
    // flash up. The error is tested before the empty text, because a failed load says nothing
    // about whether there are posts.
    if (loading || (hasMore && !error)) return null;
    if (error) return <ErrorState onRetry={feed.reload} />;
    return <EmptyState icon="users" title={strings.feedEmpty} subtitle={strings.feedEmptySub} />;
  }

  return (
    <ReadingList
      topKey={topKey}
      testID="feed"
      data={postIds}
      // Otherwise a row that has moved would keep its old index.
      extraData={postIds}
      keyExtractor={(id) => id}
      renderItem={({ item, index }) => <FeedRow postId={item} index={index} session={session} />}
      ListHeaderComponent={header}
      ListEmptyComponent={whenEmpty()}
      ListFooterComponent={
        <ListFooter
          loading={hasPosts && loading === 'more'}
          failed={hasPosts && hasMore && end.isReached && Boolean(error)}
          onRetry={() => void feed.loadMore()}
        />
      }
      refreshControl={refreshControl}
      onEndReached={() => {
        // Noted even if no request follows, because the footer shows a failure only once the end
        // has been reached, for example during a pull that fails later.
        end.noteReached();
        // After an error the failed load is repeated instead of a further page being asked for.
        // Without posts nothing is asked here, as the retry then belongs to the error state.
        if (hasPosts && hasMore) void (error ? feed.repeat() : feed.loadMore());
      }}
      onEndReachedThreshold={1.5}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // A list that is covered in mid-scroll has no size, and reports the top.
        if (layoutMeasurement.height === 0) return;
        // An offset of 119 still counts as the top, 120 as scrolled down.
        const isScrolledDown = contentOffset.y >= READING_OFFSET;
        feed.setScrolledDown(isScrolledDown);
        noteScroll(contentOffset.y, !isScrolledDown);
      }}
      viewabilityConfig={IN_VIEW}
      onViewableItemsChanged={({ viewableItems }) => feed.setActive(viewableItems.at(0)?.index ?? undefined)}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom }}
    />
  );
}
