/*
 * Loads the three balances separately, so that one failing leaves the others usable, and reloads
 * them together when money moves.
 */
import { useOnMoney } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import type { PayToken } from '@/market/checkout/client/payTokens';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { fetchOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';
import { GiftCards } from '@/money/giftCards/GiftCards';

/** A balance that is missing is not known. */
export function usePayBalances() {
  const wallet = useLoad(['balances'], fetchOffchainBalances);
  const vcvq = useLoad(['vcvq-balance'], getVcvqBalance);
  const gifts = useLoad(['gift-balance'], GiftCards.spendable);
  const reload = () => Promise.all([wallet.reload(), vcvq.reload(), gifts.reload()]);
  useOnMoney(reload);

  // A load without data leaves its entry undefined instead of 0. A 0 would make isShort in
  // useOrder call the balance too low before it is known.
  const amounts: Record<PayToken, number | undefined> = {
    rAVUD: wallet.data && offchainAmountFor(wallet.data, 'rAVUD'),
    // What is still vesting cannot be spent.
    vCVQ: vcvq.data?.free,
    GIFT: gifts.data?.usd,
  };
  return { amounts, reload };
}
