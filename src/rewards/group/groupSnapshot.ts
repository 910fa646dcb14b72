/*
 * Loads the five parts of a member's group in parallel and repeats the whole load after a passing
 * failure. Each round settles all requests and then sorts the outcome: an auth failure ends the
 * load, missing referrals or network make it fail, and the other parts may be null. The loop in
 * fetchMyGroupV3 runs such rounds until one succeeds, fails for good, uses up the waits or is
 * cancelled. mergeWithPrevious lets a caller fill the null parts from an earlier snapshot.
 */
import { delay } from 'es-toolkit';

import { readFailure } from '@/core/http/readFailure';
import { isAuthFailure } from '@/core/session/AuthFailureError';
import { getV3Network, type V3Network } from '@/rewards/client/getV3Network';
import { getV3NetworkChat, type V3NetworkChat } from '@/rewards/client/getV3NetworkChat';
import { getV3Rank, type V3Rank } from '@/rewards/client/getV3Rank';
import { getV3Referrals, type V3Referrals } from '@/rewards/client/getV3Referrals';
import { getV3Vcvq, type V3VcvqBalance } from '@/rewards/client/getV3Vcvq';

/** The waits before each further attempt. */
const MYGROUP_RETRY_DELAYS_MS = [1000, 2000, 4000, 8000];

/** One load of the member's group from the rewards API. */
export interface MyGroupSnapshot {
  referrals: V3Referrals & Required<Pick<V3Referrals, 'directs'>>;
  network: Required<V3Network>;
  rank: V3Rank | null;
  vcvq: V3VcvqBalance | null;
  chat: V3NetworkChat | null;
  fetchedAt: number;
}

export type MyGroupFetchResult =
  /** `missed`: why it lacks the rank or the rewards. */
  | { kind: 'ok'; data: MyGroupSnapshot; missed: unknown }
  | { kind: 'sessionDead' | 'failed'; error: unknown }
  | { kind: 'cancelled' };

interface Options {
  delaysMs?: readonly number[];
  isCancelled: () => boolean;
  onRetry: () => void;
}

/** No answer, a busy service or a broken one may be better in a moment. */
function isRetryableV3Error(error: unknown): boolean {
  if (isAuthFailure(error)) return false;
  // A failure without a status counts as 0 and is retried like a 503, while a 404 is final.
  const { status = 0 } = readFailure(error);
  return status === 0 || status === 408 || status === 429 || status >= 500;
}

const valueOf = <T>(result: PromiseSettledResult<T>) => (result.status === 'fulfilled' ? result.value : null);

const isEmpty = (referrals: V3Referrals) => Object.values(referrals).every((value) => value === undefined);

async function attempt(): Promise<MyGroupFetchResult> {
  // allSettled keeps what did arrive when another request fails. With Promise.all a missing chat
  // would cost the whole group.
  const results = await Promise.allSettled([
    getV3Referrals(),
    getV3Network(),
    getV3Rank(),
    getV3Vcvq(),
    getV3NetworkChat(),
  ]);
  const failures = results.flatMap((result) =>
    result.status === 'rejected' ? [result.reason as unknown] : [],
  );
  // Looked for first, since one auth failure ends the load even if referrals and network both
  // arrived.
  const ended = failures.find(isAuthFailure);
  if (ended) return { kind: 'sessionDead', error: ended };

  const [referralsResult, networkResult, rank, vcvq, chat] = results;
  const referrals = valueOf(referralsResult);
  const network = valueOf(networkResult);
  // Referrals and network lead the list of requests, so if either was rejected, failures[0] is its
  // error and not that of an optional part.
  if (!referrals || !network) return { kind: 'failed', error: failures[0] };
  if (isEmpty(referrals)) return { kind: 'failed', error: new Error('v3 empty response') };

  const data = {
    referrals: { ...referrals, directs: referrals.directs ?? [] },
    network: { levels: network.levels ?? [] },
    rank: valueOf(rank),
    vcvq: valueOf(vcvq),
    chat: valueOf(chat),
    fetchedAt: Date.now(),
  };
  return { kind: 'ok', data, missed: failures[0] };
}

/** Never rejects. */
export async function fetchMyGroupV3({
  delaysMs = MYGROUP_RETRY_DELAYS_MS,
  isCancelled,
  onRetry,
}: Options): Promise<MyGroupFetchResult> {
  // The closing null marks the last attempt, which has no wait after it. The four default delays
  // give at most five attempts and 15 seconds of waiting.
  for (const waitMs of [...delaysMs, null]) {
    if (isCancelled()) break;
    const result = await attempt();
    // The caller may have cancelled while the requests ran. The result is then dropped, whatever
    // it says.
    if (isCancelled()) break;
    const isFinal = result.kind !== 'failed' || waitMs === null || !isRetryableV3Error(result.error);
    if (isFinal) return result;
    onRetry();
    await delay(waitMs);
  }
  return { kind: 'cancelled' };
}

/** What a load lacks beside the group itself stays as it was. */
export const mergeWithPrevious = (
  next: MyGroupSnapshot,
  previous: MyGroupSnapshot | null,
): MyGroupSnapshot => ({
  ...next,
  rank: next.rank ?? previous?.rank ?? null,
  vcvq: next.vcvq ?? previous?.vcvq ?? null,
  chat: next.chat ?? previous?.chat ?? null,
});
