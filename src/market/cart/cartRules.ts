import { sumBy } from 'es-toolkit';

import { toUsd } from '@/money/region/fiat';
import type { TokenRates } from '@/money/region/TokenRates';

import type { CartItem } from './CartItem';

export const quantityOf = (item: CartItem) => item.total_qty || 1;

/** In the product's own currency. */
export const unitPrice = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.price || product.price || product.defaultPrice || 0;

export const imageOf = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.Image ?? product.image;

/** 0 when no bound is known. */
const stockOf = ({ productVariantCombination: variant, product }: CartItem) =>
  variant?.remained ?? product.remained ?? 0;

export const isAtStock = (item: CartItem) => stockOf(item) > 0 && quantityOf(item) >= stockOf(item);

/** In the product's own currency. */
export const amountOf = (item: CartItem) => unitPrice(item) * quantityOf(item);

export const subtotalUsd = (items: CartItem[], rates: TokenRates | null) =>
  sumBy(items, (item) => toUsd(amountOf(item), item.product.currency, rates));
