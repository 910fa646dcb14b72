import { Product } from '@/core/api/Product';
import { Wishlist } from '@/core/api/Wishlist';
import { createChoice } from '@/core/sending/createChoice';
import { setWishList } from '@/core/store/slices/productSlice';
import { store } from '@/core/store/store';
import { createAccountStore } from '@/lib/createAccountStore';
import { isJustNow } from '@/lib/lastTap';
import { readRecord } from '@/lib/read';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { toast } from '@/ui/toast';

import { hearts } from './hearts';
import { getCurrentCurrency } from './storeTokens';
import { refreshWishlistCount } from './wishlistCount';

const tappedAt = createAccountStore(() => new Map<string, number>());

/** The call only toggles. */
const wishes = createChoice<boolean>({
  send: (id) => Wishlist.wishlistAddProduct(id, getCurrentCurrency(undefined)),
  neverTwice: true,
  outlastsBreaks: true,
  read: async (id) =>
    readProduct(readRecord(await Product.productDetails(id, { action: false })).productDetails)?.isWishlist,
});

/** Fills or empties the product's heart on every screen. A failure says nothing: the heart goes back. */
export async function toggleWishlist(
  product: ProductRecord,
  token = getCurrentCurrency(product.store?.acceptedToken),
  variantId?: string,
) {
  const { id, isBigBuy } = product;
  const taps = tappedAt.get();
  // The second half of a double tap would take the first one back.
  if (isBigBuy || isJustNow(taps.get(id) ?? 0)) return;
  taps.set(id, Date.now());
  const isWishlist = !hearts.latest(product).isWishlist;
  let answer: unknown;
  const send = async () => (answer = await Wishlist.wishlistAddProduct(id, token, variantId));
  try {
    // It looks first: where another phone has saved the product, the call would take it off the list.
    await hearts.attempt(id, { isWishlist }, () => wishes.choose(id, isWishlist, { send }));
    toast.show(answer);
    store.dispatch(setWishList(product));
    void refreshWishlistCount();
  } catch {
    // The heart has gone back.
  }
  taps.delete(id);
}
