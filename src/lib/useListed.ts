import type { Addition, RecordChanges } from './createRecordChanges';
import { createStore } from './createStore';
import { type Id, sameId } from './sameId';
import { useKept } from './useChanged';
import { useStore } from './useStore';

/** What lists need of the changes. */
export type ListedChanges<Item> = Pick<RecordChanges<Item>, 'records' | 'added' | 'takes' | 'comesBefore'>;

interface Answer<Item> {
  /** Of the load that brought the items; unset until one has. */
  askedAt: number | undefined;
  /** Further pages follow, so what comes after the last item is not shown yet. */
  hasMore?: boolean;
  idOf?: (item: Item) => Id | undefined;
}

const NONE = createStore<readonly Addition[]>([]);
const ownId = (item: unknown) => (item as { id?: Id }).id;

function place<Item>(
  items: Item[],
  record: Item,
  { comesBefore = () => true }: ListedChanges<Item>,
  hasMore: boolean,
): Item[] {
  const index = items.findIndex((other) => comesBefore(record, other));
  if (index >= 0) return [...items.slice(0, index), record, ...items.slice(index)];
  return hasMore ? items : [...items, record];
}

/**
 * The items of a list without those that this account removed, and with the new ones that belong into it.
 * `usePagedList` and `useLoad` do this by themselves; take it for a list inside a record.
 */
export function useListed<Item>(
  changes: ListedChanges<Item> | undefined,
  items: Item[],
  { askedAt = Infinity, hasMore = false, idOf = ownId }: Answer<Item>,
): Item[] {
  const added = useStore(changes?.added ?? NONE);
  const all = added.reduce((listed, addition) => {
    // A list takes only what is like its own items.
    const record = addition.record as Item;
    const isMissing = addition.at > askedAt && !listed.some((item) => sameId(idOf(item), idOf(record)));
    return isMissing && changes?.takes?.(record) ? place(listed, record, changes, hasMore) : listed;
  }, items);
  return useKept(changes, all, idOf);
}
