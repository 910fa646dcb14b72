import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { type PayoutRequest, readPayoutRequest, REAL_STABLE } from './PayoutRequest';

const REQUEST_TIMEOUT_MS = 20_000;

interface Withdrawal {
  token: keyof typeof REAL_STABLE;
  toAddress: string;
  /** Decimal text. The whole amount: the fee is taken when it is paid out. */
  amount: string;
}

/** It carries no request id, so each call files a payout. */
export async function requestWithdraw({ token, toAddress, amount }: Withdrawal): Promise<void> {
  const answer = await mainApi.post(
    'user/payout',
    { tokenAddress: REAL_STABLE[token], toAddress, amount },
    { timeoutMs: REQUEST_TIMEOUT_MS },
  );
  requireRecord(answer);
}

/** Empty on any failure: the histories that list payouts do without them. */
export async function getPayoutRequests(): Promise<PayoutRequest[]> {
  const payouts = await mainApi.get('user/payout').then(unwrapData, () => null);
  return readList(readRecord(payouts).list ?? payouts, readPayoutRequest);
}
