import { clamp } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { FeedAdFull } from '@/ads/embed/FeedAdFull';
import { useAds } from '@/ads/embed/useAds';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useFailure } from '@/lib/useFailure';
import { useNewest } from '@/lib/useNewest';
import { useAutoNext } from '@/media/video/playbackPrefs';
import { useIsWatched } from '@/navigation/useIsWatched';
import type { Post } from '@/social/post/Post';

import { placeOf, withAdPages } from './feedPages';
import { FeedPlaceholder } from './FeedPlaceholder';
import type { FeedScope } from './fetchVideoPage';
import { useVideoFeed } from './useVideoFeed';
import { VideoFeedItem } from './VideoFeedItem';
import { VideoPager, type VideoPagerHandle } from './VideoPager';

const VIDEOS_AHEAD = 3;
/** The first video has the phone and the network to itself for so long, unless a finger asks for more. */
const HEAD_START_MS = 1000;
const AFTER_PULL_MS = 200;
/** The tabs stand over the top of every page. */
const TABS_HEIGHT = 52;

interface Props {
  scope: FeedScope;
  leading: readonly Post[];
  tappedUrl?: string;
  hiddenPostIds: ReadonlySet<string>;
  isCleared: boolean;
  bottomInset: number;
  onClear: () => void;
  onHidden: (postId: string) => void;
}

export function ScopeFeed({ scope, leading, hiddenPostIds, ...itemProps }: Props) {
  const { feed, videoList, loading, loadingMore, hasMore, failed, error, nextPage } = useVideoFeed(
    scope,
    leading,
  );
  const pager = useRef<VideoPagerHandle>(null);
  const [autoNext] = useAutoNext();
  const [scrolledTo, setScrolledTo] = useState(0);
  const isWatched = useIsWatched();
  const posts = videoList.filter(({ id }) => !hiddenPostIds.has(id));
  const [looksAhead, setLooksAhead] = useState(false);
  const pages = withAdPages(posts, useAds(looksAhead ? 'feed' : null));
  const index = clamp(scrolledTo, 0, Math.max(0, pages.length - 1));

  // Pages that come or go above the one in view must not take it away.
  const ids = pages.map(({ id }) => id);
  const [placed, setPlaced] = useState(ids);
  if (ids.join() !== placed.join()) {
    setPlaced(ids);
    setScrolledTo(placeOf(placed, scrolledTo, ids));
  }

  const inView = useNewest(ids[index]);
  /** What is new stands on top, and a member who is still there wants to see it. */
  async function refresh() {
    const last = inView();
    const first = await feed.refresh();
    if (inView() === last) setPlaced([]);
    if (first.failed) throw first.error;
  }

  const [hasStarted, setStarted] = useState(false);
  if (posts.length > 0 && !hasStarted) setStarted(true);

  const lookAhead = () => setLooksAhead(true);
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(() => setLooksAhead(true), HEAD_START_MS);
    return () => clearTimeout(timer);
  }, [hasStarted]);

  // After every page too, since a page may add no video. One that failed waits for the next swipe.
  const loadAhead = useEffectEvent(() => {
    if (looksAhead && pages.length - index <= VIDEOS_AHEAD) void feed.loadMore();
  });
  useEffect(() => {
    loadAhead();
  }, [looksAhead, index, nextPage, posts.length]);

  const isBare = posts.length === 0;
  const goOn = () => (hasMore ? feed.loadMore() : feed.refresh());
  // A pull listens for a moment longer, and would take the next page's failure for its own.
  const failure = useDebouncedValue(hasMore || isBare ? error : undefined, AFTER_PULL_MS);
  useFailure(failure, goOn, isBare);

  if (isBare)
    return (
      <FeedPlaceholder
        scope={scope}
        isLoading={loading || loadingMore}
        failed={failed}
        onRetry={() => void goOn()}
      />
    );

  function showNext() {
    if (autoNext) pager.current?.showNext();
  }

  return (
    <VideoPager
      ref={pager}
      pages={pages}
      index={index}
      onIndexChange={setScrolledTo}
      hasNeighbours={looksAhead}
      onTouch={lookAhead}
      refreshing={loading && nextPage > 1}
      onRefresh={refresh}
      renderPage={({ post, ad }, isCurrent) =>
        post ? (
          <VideoFeedItem
            {...itemProps}
            post={post}
            isCurrent={isCurrent}
            isWatched={isWatched}
            onFinished={() => isCurrent && showNext()}
          />
        ) : (
          <FeedAdFull
            ad={ad}
            active={isCurrent && isWatched}
            topInset={TABS_HEIGHT}
            bottomInset={itemProps.bottomInset}
            onFinished={showNext}
          />
        )
      }
    />
  );
}
