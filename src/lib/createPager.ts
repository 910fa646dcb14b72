import { createLatest } from './createLatest';
import { createReplay } from './createReplay';
import { createStore } from './createStore';
import { nextMoment } from './moments';
import type { LoadStatus } from './useKeyedSource';

export interface Page<Item> {
  items: Item[];
  hasMore: boolean;
  /** Handed back with the request for the next page, for servers that page by cursor. */
  cursor?: string | undefined;
  total?: number | undefined;
  /** The answer holds the earlier pages as well, and a reload asks for this page. */
  isWhole?: boolean;
  /** Another list had read the items, and what was done to them since holds. */
  isHanded?: boolean;
}

export interface PageRequest {
  cursor: string | undefined;
  /** How many items the earlier pages brought, for servers that page by offset. */
  offset: number;
  signal: AbortSignal;
}

/** `page` counts from 1. */
export type PageFetcher<Item> = (page: number, request: PageRequest) => Promise<Page<Item>>;

export interface PagerState<Item> {
  /** Of the first page. A reload that fails keeps the items: the status stays "ready" and `error` is set. */
  status: LoadStatus;
  items: Item[];
  total: number | undefined;
  hasMore: boolean;
  /** When the first page was asked for that is shown now. */
  askedAt: number | undefined;
  error: unknown;
  refreshing: boolean;
  loadingMore: boolean;
  /** The next page failed; `loadMore` asks for the same page again. */
  moreFailed: boolean;
}

interface Position {
  page: number;
  cursor: string | undefined;
  offset: number;
}

const START: Position = { page: 1, cursor: undefined, offset: 0 };
const AT_REST = { error: undefined, refreshing: false, loadingMore: false, moreFailed: false };

/** The paging rules behind `usePagedList`: one page at a time, each id once, advancing only on success. */
export function createPager<Item>(status: LoadStatus, idOf: (item: Item) => string) {
  const state = createStore<PagerState<Item>>({
    ...AT_REST,
    status,
    items: [],
    total: undefined,
    hasMore: false,
    askedAt: undefined,
  });
  const patch = (change: Partial<PagerState<Item>>) => state.update((now) => ({ ...now, ...change }));
  const latest = createLatest();
  const latestNews = createLatest();
  const meanwhile = createReplay<Item[]>();
  const sinceNews = createReplay<Item[]>();
  let fetcher: PageFetcher<Item> | undefined;
  let first = START;
  let next = START;
  let isFetching = false;
  /** Somebody waits for the answer that is on its way. */
  let isWaitedFor = false;
  /** Of the news that were laid over the pages last. */
  let newsAskedAt = 0;

  function eachOnce(items: Item[]) {
    const seen = new Set<string>();
    return items.filter((item) => !seen.has(idOf(item)) && seen.add(idOf(item)));
  }

  async function fetchAt(
    at: Position,
    whileFetching: Partial<PagerState<Item>>,
    onFailure: Partial<PagerState<Item>>,
  ) {
    if (!fetcher || status === 'idle') return;
    const signal = latest.begin();
    const askedAt = nextMoment();
    isFetching = true;
    meanwhile.begin();
    patch({ ...AT_REST, ...whileFetching });
    try {
      const { items, hasMore, cursor, total, isWhole } = await fetcher(at.page, {
        cursor: at.cursor,
        offset: at.offset,
        signal,
      });
      if (signal.aborted) return;
      isFetching = false;
      next = { page: at.page + 1, cursor, offset: at.offset + items.length };
      const isNew = at === first || isWhole;
      const kept = isNew ? [] : state.get().items;
      if (isWhole) first = at;
      const shown = eachOnce([...kept, ...meanwhile.end(items)]);
      patch({ ...AT_REST, status: 'ready', items: shown, hasMore, total, ...(isNew && { askedAt }) });
      // Those that are newer than this answer have just gone with the old items.
      if (isNew && newsAskedAt > askedAt) void renew();
    } catch (error) {
      if (signal.aborted) return;
      isFetching = false;
      patch({ ...AT_REST, error, ...onFailure });
    }
  }

  function fetchFirst(refreshing: boolean) {
    const { status: current, items } = state.get();
    isWaitedFor = true;
    return fetchAt(
      first,
      { status: current === 'ready' ? 'ready' : 'loading', refreshing },
      { status: items.length > 0 ? 'ready' : 'failed' },
    );
  }

  /** After news nobody waits, and a failure changes nothing. */
  function fetchQuietly() {
    const { error, moreFailed } = state.get();
    isWaitedFor = false;
    return fetchAt(first, { error, moreFailed }, { error, moreFailed });
  }

  /** Nor is a further one on its way. */
  const isOnePage = () => next.page <= first.page + 1 && !state.get().loadingMore;

  /** Lays a new first page over the pages that are shown. */
  async function renew() {
    if (latest.hasJustBegun() || latestNews.hasJustBegun()) return undefined;
    const { status: current, refreshing } = state.get();
    if (current !== 'ready') return fetchFirst(refreshing);
    if (isOnePage()) return isFetching && isWaitedFor ? fetchFirst(refreshing) : fetchQuietly();
    const { page, cursor, offset } = first;
    const signal = latestNews.begin();
    const askedAt = nextMoment();
    sinceNews.begin();
    const answer = await fetcher?.(page, { cursor, offset, signal }).catch(() => undefined);
    const now = state.get();
    // What was asked for later holds.
    if (!answer || signal.aborted || (now.askedAt ?? 0) > askedAt) return undefined;
    const shown = new Set(now.items.map(idOf));
    // More than a page has come since, and what lies between the two would be missing.
    if (answer.hasMore && answer.items.length > 0 && !answer.items.some((item) => shown.has(idOf(item))))
      return fetchQuietly();
    newsAskedAt = askedAt;
    return patch({ items: eachOnce([...sinceNews.end(answer.items), ...now.items]) });
  }

  /** The next answer goes through `change` too if it was asked for before, so set values rather than flip them. */
  function setItems(change: (items: Item[]) => Item[]) {
    meanwhile.add(change);
    sinceNews.add(change);
    patch({ items: eachOnce(change(state.get().items)) });
  }

  return {
    state,
    setFetcher: (latestFetcher: PageFetcher<Item>) => void (fetcher = latestFetcher),
    cancel: latest.cancel,
    /** Loads the first page again, behind the items already shown. Also the retry. Never rejects. */
    reload: () => fetchFirst(false),
    /** `reload` with `refreshing` raised, for pull to refresh. */
    refresh: () => fetchFirst(true),
    renew,
    /** For a member who comes back to the list: `reload`, but further pages stay, and with them their place. */
    catchUp: () => (isOnePage() ? fetchFirst(false) : renew()),
    loadMore: async () => {
      if (!isFetching && state.get().hasMore)
        await fetchAt(next, { loadingMore: true }, { moreFailed: true });
    },
    setItems,
    update: (id: string, change: (item: Item) => Item) =>
      setItems((items) => items.map((item) => (idOf(item) === id ? change(item) : item))),
    remove: (id: string) => setItems((items) => items.filter((item) => idOf(item) !== id)),
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
