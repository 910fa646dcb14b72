/*
 * Searches products by name on the endpoint that also lists them.
 */
import { marketApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const SearchProduct = {
  search: (name: string) => marketApi.get(EndPoints.mainProduct, { params: { name } }),
};
