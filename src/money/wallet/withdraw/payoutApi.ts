import { mainApi } from '@/core/http/apiClient';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { type PayoutRequest, readPayoutRequest } from './PayoutRequest';

/** Empty on any failure: the histories that list payouts do without them. */
export async function getPayoutRequests(): Promise<PayoutRequest[]> {
  const payouts = await mainApi.get('user/payout').then(unwrapData, () => null);
  return readList(readRecord(payouts).list ?? payouts, readPayoutRequest);
}
