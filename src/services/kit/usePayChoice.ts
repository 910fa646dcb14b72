import { usePack } from '@/i18n/usePack';
import type { What } from '@/lib/underWay';
import { useTyped } from '@/lib/useTyped';
import { checkoutStrings } from '@/market/checkout/checkoutStrings';
import type { PayToken } from '@/market/checkout/client/payTokens';
import type { PayChoice } from '@/market/checkout/pay/PayOption';
import { usePayBalances } from '@/market/checkout/pay/usePayBalances';
import { payAmounts, toUsd } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';

interface ServicePayChoice extends PayChoice {
  /** Why the chosen balance is refused, where the service says no more than that. */
  shortage?: string;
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

  function neededIn(wanted: PayToken) {
    if (priceEur === undefined) return undefined;
    const dollars = toUsd(priceEur, 'EUR', rates);
    const { usdc, vcvq } = payAmounts(dollars, rates);
    return { rAVUD: usdc, vCVQ: vcvq, GIFT: dollars }[wanted];
  }

  const balances = withGifts ? amounts : { ...amounts, GIFT: undefined };
  const isShort = (wanted: PayToken) => (balances[wanted] ?? Infinity) < (neededIn(wanted) ?? 0);
  return { token, setToken, balances, neededIn, isShort, shortage: isShort(token) ? short : undefined };
}
