import { EndPoints } from '@/core/api/EndPoints';
import { marketApi } from '@/core/http/apiClient';

import { readSellerAnalytics } from './SellerInfo';

const seriesAt = (path: string) => (store: string | undefined, from: string, to: string) =>
  marketApi.get(path, { params: { store, from, to } });

export const Analytics = {
  /** Both ends as ISO texts. */
  getGraphData: async (startDate: string, endDate: string) =>
    readSellerAnalytics(await marketApi.get(EndPoints.analytics, { params: { startDate, endDate } })),
  /** By day, for one store or "all". Both days as "2025-03-31". */
  getAnalyticsList: seriesAt(EndPoints.analytics),
  getAnalytics1: seriesAt(EndPoints.analytics1),
};
