import { without } from 'es-toolkit';

import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

/** It outlives the screen, so that coming back offers nothing that is still under way. */
const busyOrders = createAccountStore<readonly string[]>(() => []);

export const useIsOrderBusy = (orderId: string) => useStore(busyOrders, (ids) => ids.includes(orderId));

/** One thing at a time for each order. */
export async function whileOrderBusy(orderId: string, work: () => Promise<unknown>) {
  if (busyOrders.get().includes(orderId)) return;
  busyOrders.update((ids) => [...ids, orderId]);
  try {
    await work();
  } finally {
    busyOrders.update((ids) => without(ids, orderId));
  }
}
