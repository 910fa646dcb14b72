import { marketApi, type QueryParams } from '@/core/http/apiClient';
import { getAuthToken } from '@/core/session/authToken';
import { apiPath } from '@/lib/apiPath';
import { readNumber, readRecord } from '@/lib/read';

import { EndPoints } from './EndPoints';

const sendProduct =
  (params?: QueryParams) => (productId: string, currency: string, productVariantCombinationId?: string) =>
    marketApi.post(apiPath`wishlist/${productId}`, { currency, productVariantCombinationId }, { params });

export const Wishlist = {
  getWishList: () => marketApi.get(EndPoints.wishlist),
  /** Adds the product, or removes it when it is already there. */
  wishlistAddProduct: sendProduct(),
  /** Saves a product from the cart for later. */
  wishlistAddProduct1: sendProduct({ InCart: true }),
  wishlistToggleBigBuy: (itemId: string) => marketApi.post(apiPath`wishlist/bigbuy/${itemId}`),
};

/** The number on the badge, which shows 0 rather than an error. */
export async function getWishlistCount(): Promise<number> {
  if (!getAuthToken()) return 0;
  const answer = await marketApi.get(`${EndPoints.wishlist}/count`).catch(() => null);
  const count = readNumber(readRecord(answer).count);
  if (count !== undefined) return count;

  const list = await Wishlist.getWishList().catch(() => null);
  return Array.isArray(list) ? list.length : 0;
}
