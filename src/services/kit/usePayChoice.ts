import { costsNoMore } from '@/core/payment/costsNoMore';
import { usePack } from '@/i18n/usePack';
import { MINUTE_MS } from '@/lib/durations';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import type { PayToken } from '@/market/checkout/client/payTokens';
import type { PayChoice } from '@/market/checkout/pay/PayOption';
import { usePayBalances } from '@/market/checkout/pay/usePayBalances';
import { payAmounts, toUsd } from '@/money/region/fiat';
import { getRates } from '@/money/region/getRates';
import { useRates } from '@/money/region/useRates';

interface ServicePayChoice extends PayChoice {
  /** Why the chosen balance is refused, where the service says no more than that. */
  shortage?: string;
  /** Asked before paying, since the service takes what the price is worth then. Tells the member if it has become more. */
  costsAsShown: () => Promise<boolean>;
}

/** The member's balances for a price in euros, which may not be known yet. The choice stays as long as the form of `what`. */
export function usePayChoice(
  what: What,
  priceEur: number | undefined,
  { withGifts }: { withGifts: boolean },
): ServicePayChoice {
  const { short } = usePack(checkoutStrings);
  const [token, setToken] = useTyped<PayToken>(what, 'rAVUD', 'payWith');
  const { amounts } = usePayBalances();
  const rates = useRates();

  function neededIn(wanted: PayToken, by = rates) {
    if (priceEur === undefined) return undefined;
    const dollars = toUsd(priceEur, 'EUR', by);
    const { usdc, vcvq } = payAmounts(dollars, by);
    return { rAVUD: usdc, vCVQ: vcvq, GIFT: dollars }[wanted];
  }

  const balances = withGifts ? amounts : { ...amounts, GIFT: undefined };
  const isShort = (wanted: PayToken) => (balances[wanted] ?? Infinity) < (neededIn(wanted) ?? 0);
  const costsAsShown = () =>
    costsNoMore({
      shown: neededIn(token),
      read: async () => neededIn(token, await getRates({ maxAgeMs: MINUTE_MS })),
      isByRate: true,
    });
  return {
    token,
    setToken,
    balances,
    neededIn,
    isShort,
    shortage: isShort(token) ? short : undefined,
    costsAsShown,
  };
}
