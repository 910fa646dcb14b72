import type { ChangedRecords } from './createRecordChanges';
import { createStore } from './createStore';
import { readId, readRecord } from './read';
import type { Id } from './sameId';
import { useStore } from './useStore';

interface Changes {
  records: ChangedRecords;
}

const UNCHANGED: Changes = { records: createStore({}) };

/** The record as this account left it. It redraws for a change of this record only. */
export function useChanged<Item extends { id: Id } | null | undefined>(
  changes: Changes | undefined,
  record: Item,
): Item;
export function useChanged<Item>(changes: Changes | undefined, record: Item, id: Id): Item;
export function useChanged<Item>({ records }: Changes = UNCHANGED, record: Item, id?: Id): Item {
  const key = id ?? readId(readRecord(record).id) ?? '';
  const fields = useStore(records, (all) => all[key]?.fields);
  return fields ? { ...record, ...fields } : record;
}

/** The items without those that this account removed. It redraws for a removal only. */
export function useKept<Item>(
  { records }: Changes = UNCHANGED,
  items: Item[],
  idOf: (item: Item) => Id | undefined,
): Item[] {
  const goneIds = useStore(records, (all) =>
    Object.keys(all)
      .filter((id) => all[id]?.fields.isGone)
      .join(),
  );
  const gone = new Set(goneIds.split(','));
  return goneIds ? items.filter((item) => !gone.has(String(idOf(item)))) : items;
}
