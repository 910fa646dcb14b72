import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { type Query, queryText } from '@/lib/queryText';

import { EndPoints } from './EndPoints';

interface Report {
  id: number;
  reportDescription: string;
}

export const Product = {
  list: () => marketApi.get(EndPoints.mainProduct),
  getProductsList: (query: Query) => marketApi.get(EndPoints.mainProduct + queryText(query)),
  productDetails: (productId: string, params?: { isBigBuy?: true; action?: false }) =>
    marketApi.get(apiPath`products/${productId}`, { params }),
  /** Those of all the seller's stores, or of one. */
  sellerProducts: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.sellerProducts + queryText(query), { signal }),
  reportProduct: (report: Report) => marketApi.post(EndPoints.reportProduct, report),
  getcartcount: () => marketApi.get(EndPoints.count),

  getStoreData: (storeId: string) => marketApi.get(apiPath`stores/${storeId}`),
  /** Follows the store, or stops following it. */
  updateFollowStore: (storeId: string) => marketApi.put(apiPath`stores/following/${storeId}`),
  reportStore: (report: Report) => marketApi.post(EndPoints.reportStore, report),
};
