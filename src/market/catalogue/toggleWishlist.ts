import { Wishlist } from '@/core/api/Wishlist';
import { setWishList } from '@/core/store/slices/productSlice';
import { store } from '@/core/store/store';
import { createAccountStore } from '@/lib/createAccountStore';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { toast } from '@/ui/toast';

import { hearts } from './hearts';
import { getCurrentCurrency } from './storeTokens';
import { refreshWishlistCount } from './wishlistCount';

const busy = createAccountStore(() => new Set<string>());

/** Fills or empties the product's heart on every screen. A failure says nothing: the heart goes back. */
export async function toggleWishlist(
  product: ProductRecord,
  token = getCurrentCurrency(product.store?.acceptedToken),
  variantId?: string,
) {
  const { id, isBigBuy } = product;
  // The server toggles, so the second half of a double tap would take the first one back.
  const busyIds = busy.get();
  if (isBigBuy || busyIds.has(id)) return;
  busyIds.add(id);
  const isWishlist = !hearts.latest(product).isWishlist;
  try {
    toast.show(
      await hearts.attempt(id, { isWishlist }, () => Wishlist.wishlistAddProduct(id, token, variantId)),
    );
    store.dispatch(setWishList(product));
    void refreshWishlistCount();
  } catch {
    // The heart has gone back.
  }
  busyIds.delete(id);
}
