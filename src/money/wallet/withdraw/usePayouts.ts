import { useListed } from '@/lib/useListed';
import { type Load, useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';

import { getPayoutRequests, lastPayouts, payoutChanges } from './payoutApi';
import type { PayoutRequest } from './PayoutRequest';

const LISTED = { ...payoutChanges, takes: () => true };

export interface Payouts {
  /** Those that are known, with what was just asked for. */
  payouts: PayoutRequest[];
  /** Some may be missing until it is ready: draw `MissingPayouts`. */
  load: Load<PayoutRequest[]>;
}

/** The member's withdrawals, for a history that lists them among other things. */
export function usePayouts(isListed: boolean): Payouts {
  const load = useLoad(isListed ? ['payout-requests'] : null, getPayoutRequests);
  const { payouts, askedAt } = useStore(lastPayouts);
  return { load, payouts: useListed(LISTED, payouts, { askedAt }) };
}
