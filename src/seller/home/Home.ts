/*
 * Fetches the summary of the seller home and reads its two counts.
 */
import { EndPoints } from '@/core/api/EndPoints';
import { marketApi } from '@/core/http/apiClient';

import { readSellerInfo } from './SellerInfo';

export const Home = {
  getsellerhome: async () => readSellerInfo(await marketApi.get(EndPoints.sellerhome)),
};
