import { useOnMoney } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { fetchOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';

/** The amount is undefined until it is known, and nothing can be moved on a guess. */
export function useOffchainAmount(token: string) {
  const { data, status, reload } = useLoad(['offchain-amount', token], async () =>
    offchainAmountFor(await fetchOffchainBalances(), token),
  );
  useOnMoney(reload);
  return { available: data, onRetry: status === 'failed' ? reload : undefined };
}
