import { createKeptEntries } from '@/core/store/createKeptEntries';
import { readId, readIfRecord, readList, readText } from '@/lib/read';
import { useStore } from '@/lib/useStore';

import type { CartItem } from './CartItem';

const CART = 'cart';

/** What the buyer wrote, and the lines that were in the cart then. */
const written = createKeptEntries('cartNote', (json) =>
  readIfRecord(json, ({ text, lineIds }) => ({
    text: readText(text) ?? '',
    lineIds: readList(lineIds, readId),
  })),
);

/**
 * The note for the seller stays, wherever its buyer goes, until none of what it was written for is in the cart. The app may
 * end while they pay in their bank's.
 */
export function useCartNote(items: CartItem[]) {
  const { text = '', lineIds = [] } = useStore(written)[CART] ?? {};
  const note = items.some(({ id }) => lineIds.includes(id)) ? text : '';
  const setNote = (next: string) => written.set(CART, { text: next, lineIds: items.map(({ id }) => id) });
  return [note, setNote] as const;
}

/** Its order is placed. The cart may still be open, and show the old lines until it has the next ones. */
export const endCartNote = () => written.set(CART, undefined);
