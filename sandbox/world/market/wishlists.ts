import { createIds, createMemberState } from '../../kit/state.ts';
import { idOf } from '../members.ts';

export interface WishlistLine {
  id: number;
  productId: number;
  variantId?: number;
  /** The token that the member chose. */
  currency: string;
  /** Saved for later from the cart. */
  isInCart: boolean;
}

export const nextWishlistLineId = createIds(1);

/** `ava` starts with a lamp that is in stock and a teapot that is sold out. */
export const wishlists = createMemberState((memberId): WishlistLine[] =>
  (memberId === idOf('ava') ? [504, 514] : []).map((productId) => ({
    id: nextWishlistLineId(),
    productId,
    currency: 'QVR',
    isInCart: false,
  })),
);
