import { CodedError } from '@/core/http/CodedError';
import { isVerdict } from '@/core/http/readFailure';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { getStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import type { CartItem } from '@/market/cart/CartItem';
import type { CheckoutAddressData } from '@/market/checkout/client/CheckoutAddressData';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { type PayToken, tokenOf } from '@/market/checkout/client/payTokens';
import type { OrderBody, OrderInput, Quote } from '@/market/checkout/client/Quote';
import { useShippoCheckoutError } from '@/market/delivery/useCheckoutShippo';
import { payAmounts } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';
import { useIsWatched } from '@/navigation/useIsWatched';

import { errorText } from './errorText';
import { useDelivery } from './useDelivery';
import { usePayBalances } from './usePayBalances';
import { usePayChoices } from './usePayChoices';

export type Order = ReturnType<typeof useOrder>;

async function fetchQuote(body: OrderBody): Promise<Quote> {
  const quote = await CheckoutApi.quote(body);
  if (!quote) throw new CodedError(getStrings().paymentsUnreachable);
  return quote;
}

/**
 * The buyer's choices and their price. `quote` is always the one for the choices as they stand, or missing. The
 * server prices the cart that it holds, so it is asked again on each return and before the buyer confirms.
 */
export function useOrder(addressData: CheckoutAddressData, items: CartItem[]) {
  const delivery = useDelivery(addressData);
  const balances = usePayBalances();
  const rates = useRates();
  const carrierErrorText = useShippoCheckoutError();
  const { token, code, choose } = usePayChoices(items);

  const input: OrderInput = { ...delivery.input, promoCode: code || undefined };
  const body: OrderBody = { ...input, payWith: tokenOf(token) };
  const pricing = useLoad([body], () => fetchQuote(body));
  const quote = pricing.error || pricing.refreshing ? undefined : pricing.data;
  const carrierProblem = pricing.error ? carrierErrorText(pricing.error) : undefined;
  useOnChange(pricing.error, () => delivery.leaveCourier(pricing.error));
  useOnReturn(useIsWatched(), pricing.refresh);
  useOnPayment(pricing.refresh);

  /** The chosen token's amount is the server's; the others are worked out from the rates. */
  function neededIn(wanted: PayToken) {
    if (!quote) return undefined;
    const { usdc, vcvq } = payAmounts(quote.totalUsd, rates);
    return wanted === token ? quote.totalToken : { rAVUD: usdc, vCVQ: vcvq, GIFT: quote.totalUsd }[wanted];
  }

  return {
    delivery,
    token,
    setToken: (wanted: PayToken) => choose({ token: wanted }),
    code,
    setCode: (wanted: string) => choose({ code: wanted }),
    input,
    body,
    quote,
    quoteError: pricing.error ? (carrierProblem ?? errorText(pricing.error)) : undefined,
    balances: balances.amounts,
    neededIn,
    isShort: (wanted: PayToken) => (balances.amounts[wanted] ?? Infinity) < (neededIn(wanted) ?? 0),
    requote: pricing.refresh,
    /** What the cart costs by now, asked for before it is paid. */
    readPrice: () =>
      CheckoutApi.quote(body).catch((error: unknown) => {
        // Such as a cart that another phone has paid: the page must not go on offering to pay it.
        if (isVerdict(error)) void pricing.refresh();
        throw error;
      }),
    refresh() {
      // Otherwise the same carrier would be refused again.
      if (carrierProblem) delivery.shippo.reload();
      return Promise.all([pricing.refresh(), balances.reload()]);
    },
  };
}
