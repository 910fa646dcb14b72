import { createTypedStore } from '@/lib/createTypedStore';
import { useStore } from '@/lib/useStore';

import type { CartItem } from './CartItem';

/** What the buyer wrote, and the lines that were in the cart then. */
const written = createTypedStore('cart note', { text: '', lineIds: [] as string[] });

/** The note for the seller stays, wherever its buyer goes, until none of what it was written for is in the cart. */
export function useCartNote(items: CartItem[]) {
  const { text, lineIds } = useStore(written);
  const note = items.some(({ id }) => lineIds.includes(id)) ? text : '';
  const setNote = (next: string) => written.set({ text: next, lineIds: items.map(({ id }) => id) });
  return [note, setNote] as const;
}

/** Its order is placed. The cart may still be open, and show the old lines until it has the next ones. */
export const endCartNote = () => written.set({ text: '', lineIds: [] });
