/*
 * Turns a live database query into a list of items, reading the documents of each result side by
 * side and handing the list on only when all are read. One failed read reports an error for the
 * whole result.
 */
import { createLatest } from '@/lib/createLatest';
import { type Live, useLive } from '@/lib/useLive';
import { documents } from '@/platform/documents';
import type { DocumentQuery, StoredDocument } from '@/platform/documents/Documents';

/** Follows a query, unless it is null. `read` may look further things up; the newest result wins. */
export function useLiveQuery<Item>(
  query: DocumentQuery | null,
  read: (document: StoredDocument) => Item | Promise<Item>,
): Live<Item[]> {
  return useLive<Item[]>(query && [query], (onData, onError) => {
    const latest = createLatest();

    async function readAll(found: StoredDocument[]) {
      const signal = latest.begin();
      const items = await Promise.all(found.map(async (document) => read(document)));
      if (!signal.aborted) onData(items);
    }

    const stop =
      query &&
      documents.watchQuery(query, (result) => void readAll(result.documents).catch(onError), onError);
    return () => {
      // A read still running must not deliver after the query is given up.
      latest.cancel();
      stop?.();
    };
  });
}
