import { marketApi } from '@/core/http/apiClient';
import { type Query, queryText } from '@/lib/queryText';

import { EndPoints } from './EndPoints';

export const Customer = {
  /** The buyers of all the seller's stores. */
  customers: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.customers + queryText(query), { signal }),
  /** The orders of one store. */
  customersByStoreId: (storeId: string, signal?: AbortSignal) =>
    marketApi.get(EndPoints.customersByStore, { params: { storeId }, signal }),
};
