import { uniqBy } from 'es-toolkit';

import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import { fetchMovedUp } from '@/social/post/lists/fetchMovedUp';
import type { Post } from '@/social/post/Post';

import { isForFeed, type VideoPage } from './fetchVideoPage';

const MAX_RETRIES = 4;
const RETRY_DELAY_MS = 1200;
/** How far the feed looks for its first video before it leaves the next step to the member. */
const LAST_CHAINED_PAGE = 6;

interface VideoFeedState {
  videoList: Post[];
  /** The first page is on its way, or about to be tried again. */
  loading: boolean;
  loadingMore: boolean;
  hasMore: boolean;
  /** The last request got no answer. */
  failed: boolean;
  /** What it ended with. */
  error?: unknown;
  nextPage: number;
}

/** Pages through the videos of one scope, after the `leading` posts that it was opened with. */
export function createVideoFeed(fetchPage: (page: number) => Promise<VideoPage>, leading: Post[] = []) {
  const state = createStore<VideoFeedState>({
    videoList: leading,
    loading: true,
    loadingMore: false,
    hasMore: true,
    failed: false,
    nextPage: 1,
  });
  const patch = (change: Partial<VideoFeedState>) => state.update((now) => ({ ...now, ...change }));
  const latest = createLatest();
  /** All that the pages so far held. */
  let read: Post[] = [];
  let isInFlight = false;
  let isStopped = false;
  /** Until a further page is there. Whoever asks for one does so only once. */
  let isMoreWanted = false;
  let retries = 0;
  let retryTimer: ReturnType<typeof setTimeout> | undefined;

  async function fetchFrom(page: number): Promise<VideoPage> {
    const [answer, movedUp] = await Promise.all([fetchPage(page), fetchMovedUp(fetchPage, page, read)]);
    return { ...answer, posts: [...movedUp, ...answer.posts] };
  }

  function accept(page: number, { posts, isEmpty, hasMore }: VideoPage) {
    if (!isEmpty) retries = 0;
    if (page > 1) isMoreWanted = false;
    read = page > 1 ? [...read, ...posts] : posts;
    const kept = state.get().videoList.filter(({ id }) => page > 1 || leading.some((post) => post.id === id));
    const videoList = uniqBy([...kept, ...posts.filter(isForFeed)], ({ id }) => id);
    patch({ videoList, hasMore, nextPage: page + 1 });
  }

  async function load(page: number): Promise<void> {
    // A pull goes before the next page, which may take long on a slow line.
    if ((isInFlight && !(page === 1 && state.get().loadingMore)) || isStopped) return;
    const signal = latest.begin();
    isInFlight = true;
    clearTimeout(retryTimer);
    patch({ loading: page === 1, loadingMore: page > 1, failed: false, error: undefined });
    let error: unknown;
    const answer = await fetchFrom(page).catch((failure: unknown) => void (error = failure));
    if (signal.aborted) return;
    isInFlight = false;
    if (answer) accept(page, answer);

    const { videoList, hasMore, nextPage } = state.get();
    // Whoever pulls what they have already seen is told at once.
    const isMissing = answer ? answer.isEmpty : nextPage === 1;
    if (page === 1 && isMissing && retries < MAX_RETRIES) {
      retries += 1;
      retryTimer = setTimeout(() => void load(1), RETRY_DELAY_MS);
    } else if (answer && hasMore && videoList.length === 0 && page < LAST_CHAINED_PAGE) {
      await load(page + 1);
    } else {
      patch({
        loading: false,
        loadingMore: false,
        failed: !answer,
        error,
        // A load that failed does not end what has begun, also with the videos of another screen.
        hasMore: hasMore && (nextPage > 1 || videoList.length > 0),
      });
    }
  }

  async function loadMore() {
    const { hasMore, loading, nextPage } = state.get();
    isMoreWanted = true;
    if (hasMore && !loading) await load(nextPage);
  }

  return {
    state,
    /** Loads the first page. Answers the function that ends the retries. */
    start: () => {
      isStopped = false;
      if (state.get().nextPage === 1) void load(1);
      return () => {
        isStopped = true;
        clearTimeout(retryTimer);
      };
    },
    /** Answers how the first page has ended. The next one may be refused at once. */
    refresh: async () => {
      await load(1);
      const { failed, error } = state.get();
      if (isMoreWanted && !failed) void loadMore();
      return { failed, error };
    },
    loadMore,
  };
}
