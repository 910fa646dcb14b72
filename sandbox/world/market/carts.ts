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

/** Untracked stock never runs out. */
export const stockOf = (listing: Listing, variantId: number | undefined) =>
  (variantOf(listing, variantId) ?? listing).remained ?? Infinity;

export function cartFor(memberId: number) {
  const lines = carts(memberId);
  const cartdata = lines.map((line) => {
    const listing = getListing(line.productId);
    return {
      ...line,
      cartId: memberId,
      storeId: listing.storeId,
      shippingType: shippingKindOf(listing),
      product: {
        ...productFor(memberId, listing),
        image: listing.image ?? listing.gallery.find(({ url }) => !url.endsWith('.mp4'))?.url,
      },
      productVariantCombination: variantOf(listing, line.productVariantCombinationId) ?? null,
    };
  });
  return { cartdata, isShipping: lines.some(({ productId }) => needsShipping(getListing(productId))) };
}
