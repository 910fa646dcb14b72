import { uniq } from 'es-toolkit';

import { matcherFor } from '@/lib/matcherFor';
import type { Query } from '@/lib/queryText';
import type { Option } from '@/market/catalogue/controls/Option';

import type { InventoryItem } from './InventoryItem';

export const ALL_STORES = 'all_stores';

/** The chosen codes; empty for a group without a choice. */
export interface InventorySorts {
  product: string;
  publication: string;
  quantity: string;
}

export const NO_SORTS: InventorySorts = { product: '', publication: '', quantity: '' };

export const inventoryQuery = (limit: number, { product, publication, quantity }: InventorySorts): Query => ({
  page: 1,
  limit,
  product,
  publication,
  quantity,
});

/** One for each store that sells any of the items, in the order of its first. */
export function storeOptions(items: readonly InventoryItem[], allStores: string): Option[] {
  const names = uniq(items.map(({ storeName }) => storeName)).filter(Boolean);
  return [{ label: allStores, value: ALL_STORES }, ...names.map((name) => ({ label: name, value: name }))];
}

/** The items of a store whose name or number holds the text. */
export function narrowInventory(items: readonly InventoryItem[], store: Option['value'], search: string) {
  const fits = matcherFor(search);
  return items.filter(
    ({ name, sku, storeName }) => (store === ALL_STORES || storeName === store) && fits(name, sku),
  );
}
