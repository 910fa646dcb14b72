/*
 * Turns a cart line into order lines without ids, one per unit, priced in dollars. `unitsOf`
 * copies name, image and options out of the current listing and takes its price from `unitUsd`, so
 * later edits to the listing leave these values alone.
 */
import { RATES } from '../ledger.ts';
import { toCents } from '../purchases.ts';
import type { CartLine } from './carts.ts';
import type { Listing } from './Listing.ts';
import { getListing, priceOf, variantOf } from './products.ts';
import type { OrderLine } from './StoredOrder.ts';

type Bought = Pick<CartLine, 'productId' | 'productVariantCombinationId' | 'total_qty'>;

const NO_VALUE = 'Not';

/**
 * Prices in a currency that starts with EUR, such as `EURO`, are converted; all others pass as
 * dollars.
 */
const inDollars = ({ currency }: Listing, price: number) =>
  toCents(price * (currency.startsWith('EUR') ? RATES.EUR : 1));

const valueOf = (text: string | undefined) => (text === NO_VALUE ? undefined : text);

export function unitUsd({ productId, productVariantCombinationId }: Bought): number {
  const listing = getListing(productId);
  // `||` lets a variant priced 0 fall back to the product's price, as an unknown variant does.
  return inDollars(listing, variantOf(listing, productVariantCombinationId)?.price || priceOf(listing));
}

/** One order line for each unit. */
export function unitsOf(bought: Bought): Omit<OrderLine, 'id'>[] {
  const listing = getListing(bought.productId);
  const variant = variantOf(listing, bought.productVariantCombinationId);
  const price = unitUsd(bought);
  const { image, gallery, defaultPrice = 0 } = listing;
  return Array.from({ length: bought.total_qty }, () => ({
    productId: listing.id,
    variantId: variant?.id,
    name: listing.productData?.name ?? listing.name,
    image: variant?.Image ?? (typeof image === 'string' ? image : (image ?? gallery[0])?.url),
    colorValue: valueOf(variant?.colorValue),
    sizeValue: valueOf(variant?.sizeValue),
    price,
    fullPrice: Math.max(price, inDollars(listing, defaultPrice)),
    shipping: listing.shipping ?? 'Yes',
    state: 'kept',
    refundStatus: 'NOTREQUESTED',
    isReviewed: false,
  }));
}
