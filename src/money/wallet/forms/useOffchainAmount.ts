import { useLoad } from '@/lib/useLoad';
import { getOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';

/** A failed read counts as 0, so that nothing can be moved on a guess. */
export const useOffchainAmount = (token: string) =>
  useLoad(['offchain-amount', token], async () => offchainAmountFor(await getOffchainBalances(), token));
