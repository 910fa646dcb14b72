import { useIsFocused } from '@react-navigation/native';
import { clamp, difference, isEqual } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAutoNext } from '@/media/video/playbackPrefs';
import { useAppState } from '@/platform/appState';
import type { Post } from '@/social/post/Post';

import { FeedPlaceholder } from './FeedPlaceholder';
import type { FeedScope } from './fetchVideoPage';
import { useVideoFeed } from './useVideoFeed';
import { VideoFeedItem } from './VideoFeedItem';
import { VideoPager, type VideoPagerHandle } from './VideoPager';

const VIDEOS_AHEAD = 3;

interface Props {
  scope: FeedScope;
  leading: readonly Post[];
  hiddenPostIds: ReadonlySet<string>;
  isCleared: boolean;
  bottomInset: number;
  onClear: () => void;
  onHidden: (postId: string) => void;
}

export function ScopeFeed({ scope, leading, hiddenPostIds, ...itemProps }: Props) {
  const { feed, videoList, loading, loadingMore, hasMore, failed, nextPage } = useVideoFeed(scope, leading);
  const pager = useRef<VideoPagerHandle>(null);
  const [autoNext] = useAutoNext();
  const [scrolledTo, setScrolledTo] = useState(0);
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active';
  const posts = videoList.filter(({ id, alreadyHidden }) => !alreadyHidden && !hiddenPostIds.has(id));
  const index = clamp(scrolledTo, 0, Math.max(0, posts.length - 1));

  // A page that leaves above the one in view moves that one up.
  const ids = posts.map(({ id }) => id);
  const [placed, setPlaced] = useState(ids);
  if (!isEqual(ids, placed)) {
    setPlaced(ids);
    setScrolledTo(scrolledTo - difference(placed.slice(0, scrolledTo), ids).length);
  }

  const [hasStarted, setStarted] = useState(false);
  if (posts.length > 0 && !hasStarted) setStarted(true);

  // After every page too, since a page may add no video. One that failed waits for the next swipe.
  const loadAhead = useEffectEvent(() => {
    if (hasStarted && posts.length - index <= VIDEOS_AHEAD) void feed.loadMore();
  });
  useEffect(() => {
    loadAhead();
  }, [index, nextPage, posts.length]);

  if (posts.length === 0)
    return (
      <FeedPlaceholder
        scope={scope}
        isLoading={loading || loadingMore}
        failed={failed}
        onRetry={() => void (hasMore ? feed.loadMore() : feed.refresh())}
      />
    );

  return (
    <VideoPager
      ref={pager}
      posts={posts}
      index={index}
      onIndexChange={setScrolledTo}
      refreshing={loading && nextPage > 1}
      onRefresh={() => void feed.refresh()}
      renderPage={(post, isCurrent) => (
        <VideoFeedItem
          {...itemProps}
          post={post}
          feed={feed}
          isCurrent={isCurrent}
          isWatched={isFocused && isInFront}
          onFinished={() => {
            if (autoNext && isCurrent) pager.current?.showNext();
          }}
        />
      )}
    />
  );
}
