import { createPager, type PageFetcher, type Pager, type PagerState } from './createPager';
import { useKeyedSource, type LoadKey } from './useKeyedSource';
import { useStore } from './useStore';

type IdOf<Item> = (item: Item) => string;

export interface PagedSource<Item>
  extends
    PagerState<Item>,
    Pick<Pager<Item>, 'reload' | 'refresh' | 'loadMore' | 'setItems' | 'update' | 'remove'> {
  idOf: IdOf<Item>;
}

const ownId = (item: unknown) => String((item as { id: string | number }).id);

/** A list that grows page by page, and starts over when `key` changes. `PagedList` draws it. */
export function usePagedList<Item extends { id: string | number }>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
): PagedSource<Item>;
export function usePagedList<Item>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
  idOf: IdOf<Item>,
): PagedSource<Item>;
export function usePagedList<Item>(
  key: LoadKey,
  fetchPage: PageFetcher<Item>,
  idOf: IdOf<Item> = ownId,
): PagedSource<Item> {
  const { state, reload, refresh, loadMore, setItems, update, remove } = useKeyedSource(
    key,
    fetchPage,
    (status) => createPager(status, idOf),
  );
  return { ...useStore(state), reload, refresh, loadMore, setItems, update, remove, idOf };
}
