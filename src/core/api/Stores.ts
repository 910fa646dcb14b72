import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

export const Stores = {
  /** The member's own stores. */
  list: () => marketApi.get(EndPoints.createStores),
  searchStore: (name: string) => marketApi.get('stores/search', { params: { name } }),
  getTopSellers: (limit: number) => marketApi.get('stores/top-sellers', { params: { limit } }),
  followerStore: (storeId: string) => marketApi.get(apiPath`stores/following/${storeId}`),
};
