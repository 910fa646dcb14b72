import { isEqual, zip } from 'es-toolkit';

import { holdsByRate } from '@/core/payment/holdsByRate';
import type { CartItem } from '@/market/cart/CartItem';
import { unitPrice } from '@/market/cart/cartRules';
import type { Quote } from '@/market/checkout/client/Quote';

export interface Price {
  quote?: Quote;
  items: readonly CartItem[];
}

const costsOf = ({ totalToken, totalUsd, shippingUsd = 0 }: Quote) => [totalToken, totalUsd, shippingUsd];

/** The prices in the sellers' own currencies, which no rate moves. */
const termsOf = ({ items }: Price) =>
  items.map((item) => `${unitPrice(item)} ${item.product.currency}`).sort();

/** Whether nobody has changed the price that was shown. Rates may have moved on a little since. */
export function isSamePrice(now: Price, shown: Price): boolean {
  if (!now.quote || !shown.quote || !isEqual(termsOf(now), termsOf(shown))) return false;
  // One that comes in is the buyer's own: its code was still being typed when they went on to pay.
  const hasLostDiscount = shown.quote.promo?.applied && !now.quote.promo?.applied;
  if (hasLostDiscount) return false;
  return zip(costsOf(now.quote), costsOf(shown.quote)).every(([cost, before]) => holdsByRate(cost, before));
}
