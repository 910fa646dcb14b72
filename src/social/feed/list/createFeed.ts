import { differenceBy, isEqual, uniqBy } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { getPostListAction } from '@/core/store/listThunks';
import { hideLoader, showLoader } from '@/core/store/slices/loaderSlice';
import { store } from '@/core/store/store';
import { createEmitter } from '@/lib/createEmitter';
import { createLatest } from '@/lib/createLatest';
import { createStore } from '@/lib/createStore';
import type { Untold } from '@/lib/useUntold';
import { screens } from '@/navigation/screens';
import { crashReporter } from '@/platform/crashReporter';
import { filterDeleted } from '@/social/post/actions/deletedPosts';
import { fetchMovedUp, POSTS_PER_PAGE } from '@/social/post/lists/fetchMovedUp';
import type { Post } from '@/social/post/Post';
import { loadPostEmojis } from '@/social/post/reactions/emojiStore';

import { fetchFeedPage, type FeedScope } from './fetchFeedPage';

const NEWEST_COUNT = 15;
const MOST_NEW_PAGES = 10;
/** Fewer posts than this do not reach the end of the list, so the next scope is loaded without waiting for it. */
const THIN_PAGE = 10;
const FOLLOW_UP_MS = 400;
/** So many pages without anything new are no accident. */
const MOST_KNOWN_PAGES = 20;
const REQUEST_LIMIT_MS = 20_000;
const LIST_SETTLES_MS = 300;

interface FeedState {
  /** The page load in flight. */
  loading: 'first' | 'pull' | 'more' | null;
  hasMore: boolean;
  /** Why the last page load failed. */
  error: unknown;
  /** New posts that came while the member was reading further down. */
  held: Post[];
  isScrolledDown: boolean;
  /** The place of the card in view. Posts that come in above it take its place, and play. */
  activeIndex: number | undefined;
}

export interface FeedOptions {
  isFriendsMode: boolean;
  /** The compact list inside another screen. It leaves a feed that is already loaded alone. */
  isHomepage: boolean;
}

export type Feed = ReturnType<typeof createFeed>;

const idOf = ({ id }: Post) => id;
export const shownPosts = () => store.getState().appReducer.postList;
const organic = (posts: Post[]) => posts.filter(({ promoKey }) => !promoKey);
const shownIds = () => shownPosts().map(idOf);
const show = (posts: Post[]) =>
  store.dispatch(getPostListAction({ list: filterDeleted(uniqBy(posts, idOf)) }));

function withinLimit<Result>(request: Promise<Result>) {
  return new Promise<Result>((resolve, reject) => {
    const late = new CodedError('feed_request_timeout', { kind: 'timeout' });
    const timer = setTimeout(() => reject(late), REQUEST_LIMIT_MS);
    void request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function noteEmptyFeed() {
  const country = store.getState().appReducer.myCountry || '(none)';
  crashReporter.addBreadcrumb({
    category: 'fennik.feed',
    level: 'info',
    message: 'feed empty on first page',
    data: { country, page: 1 },
  });
}

/** Fills the store's post list: first with the people whom the member follows, then with everybody. */
export function createFeed({ isFriendsMode, isHomepage }: FeedOptions) {
  const ownScope: FeedScope = isFriendsMode ? 'friends' : 'following';
  const state = createStore<FeedState>({
    loading: null,
    hasMore: true,
    error: undefined,
    held: [],
    isScrolledDown: false,
    activeIndex: undefined,
  });
  const patch = (change: Partial<FeedState>) => state.update((now) => ({ ...now, ...change }));
  const pageLoads = createLatest();
  const ticks = createLatest();
  const failures = createEmitter<Untold>();
  let next: { scope: FeedScope; page: number } = { scope: ownScope, page: 1 };
  /** All that the pages before `next` held. */
  let read: Post[] = [];
  let followUp: ReturnType<typeof setTimeout> | undefined;
  let knownPages = 0;
  /** Until a load succeeds. The list tells of its end only once, until its rows change. */
  let isMoreWanted = false;

  function settle(change: Partial<FeedState>) {
    if (state.get().loading === 'first') store.dispatch(hideLoader());
    patch({ ...change, loading: null });
  }

  async function getPostData({ scope, page }: typeof next, loading: NonNullable<FeedState['loading']>) {
    const { loading: current } = state.get();
    // The newest posts go before the next page, which may take long on a slow line.
    if (current && (current !== 'more' || loading === 'more')) return;
    const signal = pageLoads.begin();
    const isFirstPage = page === 1 && scope !== 'all';
    clearTimeout(followUp);
    patch({ loading, error: undefined });
    if (loading === 'first') store.dispatch(showLoader(screens.fennik));

    const fetchPage = (number: number) => fetchFeedPage(scope, number, POSTS_PER_PAGE);
    try {
      const [{ posts, hasMore }, movedUp] = await withinLimit(
        Promise.all([fetchPage(page), fetchMovedUp(fetchPage, page, read)]),
      );
      if (signal.aborted) return;
      if (isFirstPage && posts.length === 0) noteEmptyFeed();
      // Otherwise each card that is scrolled to would send a request of its own.
      const found = [...movedUp, ...posts];
      loadPostEmojis(found.map(idOf));
      const before = shownIds();
      read = page === 1 ? found : [...read, ...found];
      if (!isHomepage || before.length === 0) show(isFirstPage ? found : [...shownPosts(), ...found]);

      const fallsBack = !hasMore && scope === 'following' && !isHomepage;
      next = fallsBack ? { scope: 'all', page: 1 } : { scope, page: page + 1 };
      // Newer posts have moved the pages on, or a pull has brought none to whoever waits at the end.
      const isKnown = isMoreWanted && !isHomepage && isEqual(before, shownIds());
      isMoreWanted = false;
      knownPages = isKnown ? knownPages + 1 : 0;
      const goesOn = fallsBack ? isKnown || posts.length < THIN_PAGE : isKnown && hasMore;
      if (goesOn && knownPages < MOST_KNOWN_PAGES) followUp = setTimeout(() => void loadMore(), FOLLOW_UP_MS);
      settle({ hasMore: hasMore || fallsBack, ...(isFirstPage && { held: [] }) });
    } catch (error) {
      if (signal.aborted) return;
      // A refresh that failed takes nothing away from what was there.
      settle({ error, ...(shownPosts().length === 0 && { hasMore: false }) });
      failures.emit({ error, repeat, isTold: true });
    }
  }

  function loadMore() {
    isMoreWanted = true;
    return getPostData(next, 'more');
  }

  /** What failed, for a member who has not asked. A first page would take away what they read further down. */
  function repeat() {
    const { error, isScrolledDown } = state.get();
    const isFirstPage = next.page === 1 && next.scope !== 'all';
    return error && !(isFirstPage && isScrolledDown) ? loadMore() : undefined;
  }

  function putOnTop(posts: Post[]) {
    show([...differenceBy(posts, shownPosts(), idOf), ...shownPosts()]);
    patch({ held: [] });
  }

  /** Everything newer than what is shown. After a long absence that is more than a page. */
  async function fetchNewer(signal: AbortSignal): Promise<Post[]> {
    const known = [...state.get().held, ...shownPosts()];
    let newer: Post[] = [];
    for (let page = 1; page <= MOST_NEW_PAGES && !signal.aborted; page++) {
      const { posts, hasMore } = await fetchFeedPage(ownScope, page, NEWEST_COUNT);
      const own = organic(posts);
      const fresh = differenceBy(own, known, idOf);
      newer = uniqBy([...newer, ...fresh], idOf);
      if (!hasMore || fresh.length < own.length) break;
    }
    return newer;
  }

  /** Looks for newer posts, without moving what the member is reading. */
  async function tick() {
    if (state.get().loading || shownPosts().length === 0) return;
    const signal = ticks.begin();
    // The next tick tries again.
    const fresh = await fetchNewer(signal).catch(() => []);
    if (signal.aborted || fresh.length === 0) return;

    const { held, isScrolledDown } = state.get();
    if (isScrolledDown) patch({ held: [...differenceBy(fresh, held, idOf), ...held] });
    else putOnTop(fresh);
  }

  function cancel() {
    pageLoads.cancel();
    ticks.cancel();
    clearTimeout(followUp);
    settle({});
  }

  return {
    state,
    failures,
    loadMore,
    repeat,
    tick,
    cancel,
    reload: () => getPostData({ scope: ownScope, page: 1 }, 'first'),
    refresh: () => getPostData({ scope: ownScope, page: 1 }, 'pull'),
    showHeld: () => putOnTop(state.get().held),
    setActive: (activeIndex: number | undefined) => patch({ activeIndex }),
    setScrolledDown(isScrolledDown: boolean) {
      if (isScrolledDown !== state.get().isScrolledDown) patch({ isScrolledDown });
    },
    dropAuthor(authorId: string) {
      // A page that is on its way may still hold their posts.
      cancel();
      const isByOthers = ({ createByUserId }: Post) => createByUserId !== authorId;
      const { held, isScrolledDown, activeIndex } = state.get();
      patch({ held: held.filter(isByOthers) });
      const dropAll = () => show(shownPosts().filter(isByOthers));
      if (!isScrolledDown || activeIndex === undefined) return dropAll();
      // The list stays at the row on top of the window while others go, so that one goes last.
      const isOnTop = (place: number) => place === activeIndex || place === activeIndex - 1;
      show(shownPosts().filter((post, place) => isByOthers(post) || isOnTop(place)));
      setTimeout(dropAll, LIST_SETTLES_MS);
    },
  };
}
