import { Wishlist } from '@/core/api/Wishlist';
import { setWishList } from '@/core/store/slices/productSlice';
import { store } from '@/core/store/store';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { toast } from '@/ui/toast';

import { getCurrentCurrency } from './storeTokens';

/** Answers whether the server toggled the product. A failure is silent: the caller's heart tells it. */
export async function toggleWishlist(
  product: ProductRecord,
  token = getCurrentCurrency(product.store?.acceptedToken),
  variantId?: string,
): Promise<boolean> {
  try {
    toast.show(await Wishlist.wishlistAddProduct(product.id, token, variantId));
    store.dispatch(setWishList(product));
    return true;
  } catch {
    return false;
  }
}
