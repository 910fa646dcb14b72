import { readNumber, readRecord, unwrapData } from '@/lib/read';

import { requireList } from './requireRecord';

/** `requireList` for a list that comes in pages. Something is missing only if none of them holds it. */
export async function requirePages<Item>(
  ask: (page: number) => Promise<unknown>,
  readItem: (item: unknown) => Item | null | undefined,
  page = 1,
): Promise<Item[]> {
  const { list, pagination } = readRecord(unwrapData(await ask(page)));
  const items = requireList(list, readItem);
  const isLast = page >= (readNumber(readRecord(pagination).lastPage) ?? page);
  return isLast ? items : [...items, ...(await requirePages(ask, readItem, page + 1))];
}
