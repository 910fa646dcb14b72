import { EndPoints } from '@/core/api/EndPoints';
import { marketApi } from '@/core/http/apiClient';

import { readSellerAnalytics } from './SellerInfo';

export const Analytics = {
  /** Both ends as ISO texts. */
  getGraphData: async (startDate: string, endDate: string) =>
    readSellerAnalytics(await marketApi.get(EndPoints.analytics, { params: { startDate, endDate } })),
};
