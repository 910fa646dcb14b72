import { sameAddress } from '@/core/format/walletAddresses';
import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { createMaker } from '@/core/sending/createMaker';
import { createAccountStore } from '@/lib/createAccountStore';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { type PayoutRequest, payoutTokenSymbol, readPayoutRequest, REAL_STABLE } from './PayoutRequest';

const REQUEST_TIMEOUT_MS = 20_000;

interface Withdrawal {
  token: keyof typeof REAL_STABLE;
  toAddress: string;
  /** Decimal text. The whole amount: the fee is taken when it is paid out. */
  amount: string;
}

async function fetchPayoutRequests(read = readList): Promise<PayoutRequest[]> {
  const payouts = unwrapData(await mainApi.get('user/payout'));
  return read(readRecord(payouts).list ?? payouts, readPayoutRequest);
}

/** It carries no request id, so each call would file a payout: one whose answer was lost is looked for first. */
export const withdrawalRequests = createMaker({
  kind: 'withdrawal',
  list: (_: Withdrawal, read) => fetchPayoutRequests(read),
  create: async ({ token, toAddress, amount }: Withdrawal) =>
    requireRecord(
      await mainApi.post(
        'user/payout',
        { tokenAddress: REAL_STABLE[token], toAddress, amount },
        { timeoutMs: REQUEST_TIMEOUT_MS },
      ),
    ),
  isIt: (payout, sent) =>
    payoutTokenSymbol(payout.tokenAddress) === sent.token &&
    sameAddress(payout.toAddress, sent.toAddress) &&
    Number(payout.amount) === Number(sent.amount),
  madeAt: ({ createdAt }) => createdAt,
  hasEnded: ({ status }) => status === 'REJECTED',
});

const lastRead = createAccountStore<PayoutRequest[]>(() => []);

/** For the histories that list payouts. */
export async function getPayoutRequests(): Promise<PayoutRequest[]> {
  const payouts = await fetchPayoutRequests();
  lastRead.set(payouts);
  await withdrawalRequests.noteSeen(payouts.map(({ id }) => id));
  return payouts;
}

/** On a bad line, those that are known. It fails where a list without `others` would then claim that there is nothing. */
export const getKnownPayoutRequests = (others: readonly unknown[]) =>
  getPayoutRequests().catch((error: unknown) => {
    const known = lastRead.get();
    if (known.length + others.length === 0) throw error;
    return known;
  });
