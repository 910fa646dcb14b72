import { sumBy } from 'es-toolkit';

import { isOffSale } from '@/market/product/productRules';
import { toUsd } from '@/money/region/fiat';
import type { TokenRates } from '@/money/region/TokenRates';

import type { CartItem } from './CartItem';

export const quantityOf = (item: CartItem) => item.total_qty || 1;

/** In the product's own currency. */
export const unitPrice = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.price || product.price || product.defaultPrice || 0;

export const imageOf = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.Image ?? product.image;

const stockOf = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.remained ?? product.remained;

/** A stock of 0 sets no bound. */
export function isAtStock(item: CartItem) {
  const stock = stockOf(item) ?? 0;
  return stock > 0 && quantityOf(item) >= stock;
}

/**
 * How many are left, when others have bought so many meanwhile that the item cannot be ordered as it is. With a
 * variant the stock is the variant's, whatever the product counts. What its seller has taken off sale has none left,
 * be it the product or only the size.
 */
export function shortStock(item: CartItem): number | undefined {
  if (isOffSale(item.product)) return 0;
  if (item.productVariantCombinationId && !item.productVariantCombination) return 0;
  const stock = (item.productVariantCombination ?? item.product).remained;
  return stock !== undefined && quantityOf(item) > stock ? Math.max(0, stock) : undefined;
}

/** In the product's own currency. */
export const amountOf = (item: CartItem) => unitPrice(item) * quantityOf(item);

export const subtotalUsd = (items: CartItem[], rates: TokenRates | null) =>
  sumBy(items, (item) => toUsd(amountOf(item), item.product.currency, rates));
