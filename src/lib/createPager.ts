import { beyondKnown } from './beyondKnown';
import { createEmitter } from './createEmitter';
import { createLatest } from './createLatest';
import { createRelay } from './createRelay';
import { createReplay } from './createReplay';
import { createStore } from './createStore';
import { nextMoment } from './moments';
import type { LoadStatus } from './useKeyedSource';
import type { Untold } from './useUntold';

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
  /** Why some of the items could not be read. The page is then asked for again. */
  missed?: unknown;
}

export interface PageRequest {
  cursor: string | undefined;
  /** How many items the earlier pages brought, for servers that page by offset. */
  offset: number;
  signal: AbortSignal;
  /** It was read before, and is only looked at for what has moved up into it. */
  isAgain?: boolean;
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

/** Pages in a row, from the first one on. */
interface Reading<Item> {
  items: Item[];
  count: number;
  next: Position | undefined;
  /** It goes to the end of the list. */
  isWhole: boolean;
}

const START: Position = { page: 1, cursor: undefined, offset: 0 };
/** What has come since the member left is read up to here, so that they find their place again. */
const MOST_PAGES_OF_NEWS = 5;
/** The first look at all pages may tell of more that has gone, and the second one makes sure of that. */
const MOST_LOOKS = 2;
/** In a longer list, a row that has gone may stay until the next refresh: to make sure would load too much. */
const MOST_PAGES_TO_SEARCH = 10;
/** What is new at the top can move a page down so that it is read again once, but hardly twice. */
const MOST_REPEATS = 1;
const AT_REST = { error: undefined, refreshing: false, loadingMore: false, moreFailed: false };

/**
 * The paging rules behind `usePagedList`: one page at a time, each id once, advancing only on success. `isGone` tells of
 * the items that it still holds, and that the member has removed.
 */
export function createPager<Item>(
  status: LoadStatus,
  idOf: (item: Item) => string,
  isGone: (item: Item) => boolean = () => false,
) {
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
  const relay = createRelay();
  const latestNews = createLatest();
  const meanwhile = createReplay<Item[]>();
  const sinceNews = createReplay<Item[]>();
  let fetcher: PageFetcher<Item> | undefined;
  let first = START;
  let next = START;
  /** The pages that were read. None when one holds the earlier ones as well. */
  let read: Position[] = [];
  let removed = 0;
  /** The page that was read last, and how often in a row it came again as the next one. */
  let last = { ids: '', repeats: 0 };
  let isFetching = false;
  /** Somebody waits for the answer that is on its way. */
  let isWaitedFor = false;
  /** Of the news that were laid over the pages last. */
  let newsAskedAt = 0;
  /** Some of what is shown may have gone meanwhile, on any page. */
  let outdatedAt = 0;
  /** These were not where they belong, and leave if they are nowhere else. */
  let doubted: ReadonlySet<string> = new Set();
  const failures = createEmitter<Untold>();
  /** What is shown may have changed since: the first page or the news could not be read. */
  let isBehind = false;
  /** Whoever has asked again themselves waits for that, which would begin anew on a slow line. */
  const isAwaited = () => isFetching && (state.get().status === 'loading' || state.get().refreshing);
  const repeat = () => (isBehind && !isAwaited() ? renew() : undefined);

  function fallBehind(error: unknown) {
    isBehind = true;
    failures.emit({ error, repeat, isTold: state.get().error !== undefined });
  }

  function eachOnce(items: Item[]) {
    const seen = new Set<string>();
    return items.filter((item) => !seen.has(idOf(item)) && seen.add(idOf(item)));
  }

  /** Each item that was removed has moved a later one up, into the pages before: at most into as many of them. */
  async function readMovedUp(fetchPage: PageFetcher<Item>, signal: AbortSignal) {
    const again: Item[] = [];
    const count = removed + state.get().items.filter(isGone).length;
    for (const at of read.toReversed().slice(0, count)) {
      const { items } = await fetchPage(at.page, { ...at, signal, isAgain: true });
      again.unshift(...items);
      const known = new Set(state.get().items.map(idOf));
      if (signal.aborted || items.some((item) => known.has(idOf(item)))) break;
    }
    return beyondKnown(again, state.get().items, idOf);
  }

  const fetchAt = (...request: Parameters<typeof fetchOnce>) => relay(() => fetchOnce(...request));

  async function fetchOnce(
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
      const { items, hasMore, cursor, total, isWhole, missed } = await fetcher(at.page, {
        cursor: at.cursor,
        offset: at.offset,
        signal,
      });
      const movedUp = at === first ? [] : await readMovedUp(fetcher, signal);
      if (signal.aborted) return;
      isFetching = false;
      const isMoreAwaited = at === first && state.get().loadingMore;
      const pagesBefore = at === first ? [] : read;
      read = isWhole ? [] : [...pagesBefore, at];
      next = { page: at.page + 1, cursor, offset: at.offset + items.length };
      const ids = items.map(idOf).join();
      last = { ids, repeats: at !== first && ids && ids === last.ids ? last.repeats + 1 : 0 };
      // A service that knows no pages, or answers its last one for ever, would be asked without end.
      const goesOn = hasMore && last.repeats <= MOST_REPEATS;
      const isNew = at === first || isWhole;
      if (isNew) isBehind = false;
      if (isNew && askedAt > outdatedAt) outdatedAt = 0;
      const kept = isNew ? [] : state.get().items;
      if (isWhole) first = at;
      const shown = eachOnce([...kept, ...meanwhile.end([...movedUp, ...items])]);
      patch({ ...AT_REST, status: 'ready', items: shown, hasMore: goesOn, total, ...(isNew && { askedAt }) });
      if (isNew && missed !== undefined) fallBehind(missed);
      // Those that are newer than this answer have just gone with the old items.
      if (isNew && newsAskedAt > askedAt) void renew();
      if (isMoreAwaited) void loadMore();
    } catch (error) {
      if (signal.aborted) return;
      isFetching = false;
      patch({ ...AT_REST, ...(isWaitedFor ? { error, ...onFailure } : whileFetching) });
      if (at === first) fallBehind(error);
    }
  }

  function fetchFirst(refreshing: boolean) {
    const { status: current, items, loadingMore } = state.get();
    isWaitedFor = true;
    return fetchAt(
      first,
      // Whoever waits for the next page at the end of the list still does.
      {
        status: current === 'ready' ? 'ready' : 'loading',
        refreshing,
        loadingMore: loadingMore && !refreshing,
      },
      { status: items.length > 0 ? 'ready' : 'failed' },
    );
  }

  /** After news nobody waits, except for the next page, and a failure changes nothing. */
  function fetchQuietly() {
    const { error, moreFailed, loadingMore } = state.get();
    isWaitedFor = loadingMore;
    return fetchAt(first, { error, moreFailed, loadingMore }, { moreFailed: true });
  }

  async function loadMore() {
    const { hasMore, loadingMore, refreshing } = state.get();
    if (!hasMore) return;
    isWaitedFor = true;
    if (!isFetching) await fetchAt(next, { loadingMore: true }, { moreFailed: true });
    // The first one is being read again, unseen, and then it is the turn of the next.
    else if (!loadingMore && !refreshing) patch({ ...AT_REST, loadingMore: true });
  }

  const countRead = () => next.page - first.page;
  /** Nor is a further one on its way. */
  const isOnePage = () => countRead() <= 1 && !state.get().loadingMore;

  /** Lays a new first page over the pages that are shown. */
  async function renew() {
    if (latest.hasJustBegun() || latestNews.hasJustBegun()) return undefined;
    const { refreshing } = state.get();
    if (isOnePage()) return isFetching && isWaitedFor ? fetchFirst(refreshing) : fetchQuietly();
    const signal = latestNews.begin();
    const askedAt = nextMoment();
    // What was asked for later holds.
    const isOvertaken = () => signal.aborted || (state.get().askedAt ?? 0) > askedAt;
    try {
      sinceNews.begin();
      const news = await (outdatedAt > 0 ? readShown(signal) : readNews(signal));
      if (isOvertaken()) return undefined;
      if (!news) return await fetchQuietly();
      isBehind = false;
      newsAskedAt = askedAt;
      doubted = countRead() <= MOST_PAGES_TO_SEARCH || outdatedAt > 0 ? missingFrom(news) : new Set();
      layOver(news);
      for (let looks = 0; doubted.size > 0 && looks < MOST_LOOKS; looks += 1) {
        // Some may only have moved to another page, perhaps while they were read.
        sinceNews.begin();
        const goneIds = doubted;
        const all = await readShown(signal, goneIds);
        if (isOvertaken()) return undefined;
        doubted = new Set([...missingFrom(all)].filter((id) => !goneIds.has(id)));
        layOver(all, goneIds);
      }
      outdatedAt = 0;
      return undefined;
    } catch (error) {
      return signal.aborted ? undefined : fallBehind(error);
    }
  }

  const catchUp = () => (isOnePage() ? fetchFirst(false) : renew());

  const idsOf = (items: readonly Item[]) => new Set(items.map(idOf));

  async function readPages(signal: AbortSignal, isEnough: (read: Reading<Item>) => boolean) {
    let read: Reading<Item> = { items: [], count: 0, next: first, isWhole: false };
    while (fetcher && read.next && !signal.aborted && !isEnough(read)) {
      const at = read.next;
      const { items, hasMore, cursor } = await fetcher(at.page, { ...at, signal });
      const after = { page: at.page + 1, cursor, offset: at.offset + items.length };
      const count = read.count + 1;
      // A page from which one has gone may only be shorter, and look like the last one.
      const mayGoOn = hasMore || count < countRead();
      read = {
        items: [...read.items, ...items],
        count,
        next: mayGoOn && items.length > 0 ? after : undefined,
        isWhole: !hasMore,
      };
    }
    return read;
  }

  /** All down to what is shown, or what lies between the two would be missing. None when that is too much. */
  async function readNews(signal: AbortSignal): Promise<Reading<Item> | undefined> {
    function meetsShown({ items }: Reading<Item>) {
      const shown = idsOf(state.get().items);
      return items.some((item) => shown.has(idOf(item)));
    }
    const news = await readPages(signal, (read) => read.count === MOST_PAGES_OF_NEWS || meetsShown(read));
    return !news.next || meetsShown(news) ? news : undefined;
  }

  /**
   * As many pages as the member has read, or as hold all that is sought. News may have moved the last one down by one more.
   */
  function readShown(signal: AbortSignal, soughtIds?: ReadonlySet<string>) {
    const pages = countRead();
    const lastId = state.get().items.map(idOf).at(-1) ?? '';
    return readPages(signal, ({ items, count }) => {
      const found = idsOf(items);
      const hasSought = soughtIds !== undefined && [...soughtIds].every((id) => found.has(id));
      return hasSought || count > pages || (count === pages && found.has(lastId));
    });
  }

  function layOver({ items }: Reading<Item>, goneIds?: ReadonlySet<string>) {
    const now = state.get();
    const rest = now.items.filter((item) => !goneIds?.has(idOf(item)));
    patch({
      items: eachOnce([...sinceNews.end(items), ...rest]),
      ...(!now.moreFailed && { error: undefined }),
    });
  }

  /** What is shown and has its place among these items, but is not there. */
  function missingFrom({ items, count, isWhole }: Reading<Item>) {
    const shown = state.get().items;
    const known = shown.map(idOf);
    const found = idsOf(items);
    const placeOf = (item: Item | undefined) => (item ? known.indexOf(idOf(item)) : -1);
    const lastMet = items.findLast((item) => placeOf(item) >= 0);
    // What is not shown yet comes after all that is.
    const isPastShown = count >= countRead() && lastMet !== undefined && lastMet !== items.at(-1);
    const end = isWhole || isPastShown ? known.length : placeOf(lastMet);
    const isDue = (item: Item, place: number) => place < end || doubted.has(idOf(item));
    return idsOf(
      shown.filter((item, place) => isDue(item, place) && !found.has(idOf(item)) && !isGone(item)),
    );
  }

  /** The next answer goes through `change` too if it was asked for before, so set values rather than flip them. */
  function setItems(change: (items: Item[]) => Item[]) {
    meanwhile.add(change);
    sinceNews.add(change);
    const { items } = state.get();
    const changed = eachOnce(change(items));
    removed += Math.max(0, items.length - changed.length);
    // A change that is only for the next answer draws nothing anew.
    if (changed.length !== items.length || changed.some((item, index) => item !== items[index]))
      patch({ items: changed });
  }

  return {
    state,
    failures,
    setFetcher: (latestFetcher: PageFetcher<Item>) => void (fetcher = latestFetcher),
    cancel() {
      latest.cancel();
      latestNews.cancel();
    },
    /** Loads the first page again, behind the items already shown. Also the retry. Never rejects. */
    reload: () => fetchFirst(false),
    /** `reload` with `refreshing` raised, for pull to refresh. */
    refresh: () => fetchFirst(true),
    renew,
    /** For a member who comes back to the list: `reload`, but further pages stay, and with them their place. */
    catchUp,
    /** `catchUp` when some may have gone from any page, such as those of a member who was blocked. */
    recheck() {
      outdatedAt = nextMoment();
      return catchUp();
    },
    loadMore,
    setItems,
    update: (id: string, change: (item: Item) => Item) =>
      setItems((items) => items.map((item) => (idOf(item) === id ? change(item) : item))),
    remove: (id: string) => setItems((items) => items.filter((item) => idOf(item) !== id)),
  };
}

export type Pager<Item> = ReturnType<typeof createPager<Item>>;
