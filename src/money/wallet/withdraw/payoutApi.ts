import { sameAddress } from '@/core/format/walletAddresses';
import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { serverNow } from '@/core/http/serverClock';
import { createMaker } from '@/core/sending/createMaker';
import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { nextMoment } from '@/lib/moments';
import { readId, readList, readRecord, unwrapData } from '@/lib/read';

import { type PayoutRequest, payoutTokenSymbol, readPayoutRequest, REAL_STABLE } from './PayoutRequest';

const REQUEST_TIMEOUT_MS = 20_000;

interface Withdrawal {
  token: keyof typeof REAL_STABLE;
  toAddress: string;
  /** Decimal text. The whole amount: the fee is taken when it is paid out. */
  amount: string;
}

/** What was just asked for. The answer to a request may hold nothing of it. */
export const payoutChanges = createRecordChanges<PayoutRequest>();

/** What the service last told, and when it was asked. */
export const lastPayouts = createAccountStore<{ payouts: PayoutRequest[]; askedAt: number }>(() => ({
  payouts: [],
  askedAt: 0,
}));

async function fetchPayoutRequests(read = readList): Promise<PayoutRequest[]> {
  const askedAt = nextMoment();
  const answer = unwrapData(await mainApi.get('user/payout'));
  const payouts = read(readRecord(answer).list ?? answer, readPayoutRequest);
  lastPayouts.update((last) => (last.askedAt > askedAt ? last : { payouts, askedAt }));
  return payouts;
}

/** It carries no request id, so each call would file a payout: one whose answer was lost is looked for first. */
export const withdrawalRequests = createMaker({
  kind: 'withdrawal',
  list: (_: Withdrawal, read) => fetchPayoutRequests(read),
  async create({ token, toAddress, amount }: Withdrawal, requestId) {
    const order = { tokenAddress: REAL_STABLE[token], toAddress, amount };
    const answer = requireRecord(await mainApi.post('user/payout', order, { timeoutMs: REQUEST_TIMEOUT_MS }));
    const filed: PayoutRequest = {
      ...order,
      id: readId(readRecord(unwrapData(answer)).id) ?? requestId,
      status: 'PENDING',
      createdAt: new Date(serverNow()).toISOString(),
    };
    payoutChanges.add(filed);
    return filed;
  },
  isIt: (payout, sent) =>
    payoutTokenSymbol(payout.tokenAddress) === sent.token &&
    sameAddress(payout.toAddress, sent.toAddress) &&
    Number(payout.amount) === Number(sent.amount),
  madeAt: ({ createdAt }) => createdAt,
  hasEnded: ({ status }) => status === 'REJECTED',
});

/** For the histories that list payouts, which show them through `usePayouts`. */
export async function getPayoutRequests(): Promise<PayoutRequest[]> {
  const payouts = await fetchPayoutRequests();
  await withdrawalRequests.noteSeen(payouts.map(({ id }) => id));
  return payouts;
}
