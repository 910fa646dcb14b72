import { pick } from 'es-toolkit';

import { refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { idOf } from '../members.ts';
import { needsShipping, shippingKindOf } from './delivery.ts';
import type { Listing } from './Listing.ts';
import { getListing, productFor, variantOf } from './products.ts';

export interface CartLine {
  id: number;
  productId: number;
  productVariantCombinationId?: number;
  total_qty: number;
  /** The token that the member chose. */
  currency: string;
}

export const nextCartLineId = createIds(1);

/** Only Liam's holds something at first. A cart's id is its member's. */
export const carts = createMemberState((memberId): CartLine[] =>
  (memberId === idOf('liam') ? [503] : []).map((productId) => ({
    id: nextCartLineId(),
    productId,
    total_qty: 1,
    currency: 'QVR',
  })),
);

const PRODUCT_FIELDS = [
  'name',
  'price',
  'defaultPrice',
  'currency',
  'remained',
  'status',
  'productData',
  'storeId',
] as const;
const VARIANT_FIELDS = ['price', 'Image', 'remained', 'colorValue', 'sizeValue'] as const;

/** Untracked stock never runs out. */
export const stockOf = (listing: Listing, variantId: number | undefined) =>
  (variantOf(listing, variantId) ?? listing).remained ?? Infinity;

/** Refuses what its seller has taken off sale, be it the product or only the size. */
export function checkOnSale(listing: Listing, variantId: number | undefined) {
  const isGone = variantId && !variantOf(listing, variantId);
  if (listing.status !== 'Active' || isGone)
    refuse(400, 'PRODUCT_NOT_AVAILABLE', { message: 'Product is not available' });
}

/** The line names the variant and the product; what it says of them is less than their own pages do. */
export function cartFor(memberId: number) {
  const lines = carts(memberId);
  const cartdata = lines.map((line) => {
    const listing = getListing(line.productId);
    const variant = variantOf(listing, line.productVariantCombinationId);
    return {
      ...line,
      total_qty: String(line.total_qty),
      cartId: memberId,
      storeId: listing.storeId,
      shippingType: shippingKindOf(listing),
      product: {
        ...pick(productFor(memberId, listing), PRODUCT_FIELDS),
        image: listing.image ?? listing.gallery.find(({ url }) => !url.endsWith('.mp4'))?.url,
      },
      productVariantCombination: variant ? pick(variant, VARIANT_FIELDS) : null,
    };
  });
  return { cartdata, isShipping: lines.some(({ productId }) => needsShipping(getListing(productId))) };
}
