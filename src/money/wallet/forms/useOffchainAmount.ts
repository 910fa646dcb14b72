import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { getOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';

/** A failed read counts as 0, so that nothing can be moved on a guess. */
export function useOffchainAmount(token: string) {
  const { data, reload } = useLoad(['offchain-amount', token], async () =>
    offchainAmountFor(await getOffchainBalances(), token),
  );
  useOnPayment(reload);
  return data;
}
