/*
 * Prices order entries in dollars: a subtotal, multiplied by the quantity like a unit price, goes
 * before the variant or default price, and the sum is rounded to cents.
 */
import { sumBy } from 'es-toolkit';

import type { OrderedProduct } from '@/market/orders/MarketOrder';

/** In dollars, for all its units. */
export function entryPrice({ product, productVariantCombination, total_qty = 0 }: OrderedProduct): number {
  const price = productVariantCombination ? product.price : product.defaultPrice;
  return (product.subtotal ?? price ?? 0) * total_qty;
}

export const calculateTotalOrderPrice = (products: readonly OrderedProduct[]): number =>
  Number(sumBy([...products], entryPrice).toFixed(2));
