import { createPager, type PageFetcher, type Pager, type PagerState } from './createPager';
import type { RecordChanges } from './createRecordChanges';
import type { Id } from './sameId';
import { useKeyedSource, type LoadKey } from './useKeyedSource';
import { useListed } from './useListed';
import { useStore } from './useStore';
import { useUntold } from './useUntold';

type IdOf<Item> = (item: Item) => string;

export interface PagedSource<Item>
  extends
    PagerState<Item>,
    Pick<
      Pager<Item>,
      'reload' | 'catchUp' | 'recheck' | 'refresh' | 'loadMore' | 'setItems' | 'update' | 'remove'
    > {
  idOf: IdOf<Item>;
  /** What the member did to the items, which `PagedList` shows. Other lists draw each row through `useChanged`. */
  changes?: Pick<RecordChanges<never>, 'records'>;
}

const ownId = (item: unknown) => String((item as { id: string | number }).id);

/**
 * A list that grows page by page, and starts over when `key` changes. `PagedList` draws it. With `changes`
 * each item shows what the member did to it on any screen. `isLeftOut` tells of those that the server leaves out by now for
 * another reason, such as a block.
 */
export function usePagedList<Item extends { id: Id }>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
  changes?: RecordChanges<Item>,
  isLeftOut?: (item: Item) => boolean,
): PagedSource<Item>;
export function usePagedList<Item>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
  idOf: IdOf<Item>,
): PagedSource<Item>;
export function usePagedList<Item>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
  option?: IdOf<Item> | RecordChanges<Item>,
  isLeftOut: (item: Item) => boolean = () => false,
): PagedSource<Item> {
  const [idOf, changes] = typeof option === 'function' ? [option] : [ownId, option];
  const { state, failures, reload, catchUp, recheck, refresh, loadMore, setItems, update, remove } =
    useKeyedSource(key, changes ? listening(fetchPage, changes) : fetchPage, (status) =>
      createPager(
        status,
        idOf,
        (item) => changes?.records.get()[idOf(item)]?.fields.isGone === true || isLeftOut(item),
      ),
    );
  useUntold(failures);
  const pages = useStore(state);
  const items = useListed(changes, pages.items, { ...pages, idOf });
  return {
    ...pages,
    items,
    reload,
    catchUp,
    recheck,
    refresh,
    loadMore,
    setItems,
    update,
    remove,
    idOf,
    changes,
  };
}

function listening<Item>(fetchPage: PageFetcher<Item>, changes: RecordChanges<Item>): PageFetcher<Item> {
  return async (...request) => {
    const hear = changes.ask();
    const page = await fetchPage(...request);
    if (!page.isHanded) hear(page.items);
    return page;
  };
}
