/*
 * Wraps the marketplace's store endpoints for listing, searching, changing state and deleting.
 * Each method sends its request through `marketApi` and hands back the promise, so failures reach
 * the caller. Ids go into paths by way of `apiPath`, while search terms and limits travel as query
 * parameters.
 */
import { marketApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

export const Stores = {
  /** The member's own stores. */
  list: () => marketApi.get(EndPoints.createStores),
  searchStore: (name: string) => marketApi.get('stores/search', { params: { name } }),
  getTopSellers: (limit: number) => marketApi.get('stores/top-sellers', { params: { limit } }),
  // The path alone names the new state and no body is sent: store 12 becomes a draft by a PUT to
  // `stores/12/draft`.
  activeStore: (storeId: string) => marketApi.put(apiPath`stores/${storeId}/active`),
  draftStore: (storeId: string) => marketApi.put(apiPath`stores/${storeId}/draft`),
  closeStore: (storeId: string) => marketApi.put(apiPath`stores/${storeId}/close`),
  /** Opens a closed one again. */
  restoreStore: (storeId: string) => marketApi.put(apiPath`stores/${storeId}/restore`),
  /** Hides it from buyers between two days, written YYYY-MM-DD. */
  visibleStore: (storeId: string, startDate: string, endDate: string) =>
    marketApi.put(apiPath`stores/${storeId}/invisible`, { startDate, endDate }),
  deleteStore: (storeId: string) => untilGone(marketApi.delete(apiPath`stores/${storeId}`)),
  // Reads the path to which `Product.updateFollowStore` sends its PUT.
  followerStore: (storeId: string) => marketApi.get(apiPath`stores/following/${storeId}`),
};
