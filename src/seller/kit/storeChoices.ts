import type { StoreRecord } from '@/market/store/StoreRecord';

export const ALL_STORES = 'all';

/** What a picker of the seller's stores offers: all of them, and each. */
export const storeChoices = (all: string, stores: readonly StoreRecord[] = []) => [
  { label: all, value: ALL_STORES },
  ...stores.map(({ id, name }) => ({ label: name, value: id })),
];
