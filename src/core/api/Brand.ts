import { marketApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const Brand = {
  /** Without a text it answers the first of all brands. */
  search: (search: string, signal?: AbortSignal) =>
    marketApi.get(EndPoints.brand, { params: { search }, signal }),
};
