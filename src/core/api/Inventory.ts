import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { type Query, queryText } from '@/lib/queryText';

import { EndPoints } from './EndPoints';

export const Inventory = {
  listInventory: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.InventoryProducts + queryText(query), { signal }),
};

export const Inventory2 = {
  /** Adds `total` to the stock, so it must never be sent again by itself. */
  putinventory: (id: string, adjustment: { total: string; reason: 'correction' | null }) =>
    marketApi.put(apiPath`products/seller/${id}`, adjustment),
};
