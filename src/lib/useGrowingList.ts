import type { RecordChanges } from './createRecordChanges';
import type { Id } from './sameId';
import type { LoadKey } from './useKeyedSource';
import { usePagedList, type PagedSource } from './usePagedList';

const STEP = 10;

interface Options<Item> {
  /** How many rows the first request asks for. */
  start?: number;
  /** Off while the server answers everything at once. */
  grows?: boolean;
  /** How many more each further request asks for. */
  step?: number;
  changes?: RecordChanges<Item>;
}

/** The `start` that keeps the length of what is shown, for the same rows in another order. */
export const lengthOf = ({ items }: { items: readonly unknown[] }) =>
  Math.max(1, Math.ceil(items.length / STEP)) * STEP;

/**
 * A `usePagedList` for a server that answers the first page only, as long as it is asked to. Each time the end
 * is reached, the whole list is asked for again with room for more. A reload keeps its length. Read the rows with
 * `readRows`, so that one which cannot be read does not look like the end.
 */
export function useGrowingList<Item extends { id: Id }>(
  key: LoadKey,
  fetchRows: (limit: number, signal: AbortSignal) => Promise<(Item | null | undefined)[]>,
  { start = STEP, step = STEP, grows = true, changes }: Options<Item> = {},
): PagedSource<Item> {
  return usePagedList(
    key,
    async (page, { signal }) => {
      const limit = start + (page - 1) * step;
      const rows = await fetchRows(limit, signal);
      return {
        items: rows.filter((row) => row != null),
        hasMore: grows && rows.length >= limit,
        isWhole: true,
      };
    },
    changes,
  );
}
