import { noop } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { Wishlist } from '@/core/api/Wishlist';
import { createChoice } from '@/core/sending/createChoice';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { setWishList } from '@/core/store/slices/productSlice';
import { store } from '@/core/store/store';
import { createAccountStore } from '@/lib/createAccountStore';
import { isJustNow } from '@/lib/lastTap';
import { readBoolean, readRecord, readText } from '@/lib/read';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { toast } from '@/ui/toast';

import { hearts } from './hearts';
import { defaultCurrency, getCurrentCurrency } from './storeTokens';
import { refreshWishlistCount } from './wishlistCount';

const tappedAt = createAccountStore(() => new Map<string, number>());

/** From the list itself, by product. */
const removals = createAccountStore(() => new Map<string, Promise<unknown>>());

interface Wish {
  isWishlist: boolean;
  token: string;
  variantId?: string;
}

function readWish(json: unknown): Wish | undefined {
  const { isWishlist, token, variantId } = readRecord(json);
  const wanted = readBoolean(isWishlist);
  if (wanted === undefined) return undefined;
  return { isWishlist: wanted, token: readText(token) ?? defaultCurrency, variantId: readText(variantId) };
}

/** The call only toggles. */
const wishes = createChoice<Wish>({
  send: async (id, { token, variantId }) =>
    toast.show(await Wishlist.wishlistAddProduct(id, token, variantId)),
  isSame: (one, other) => one?.isWishlist === other?.isWishlist,
  neverTwice: true,
  outlastsBreaks: createKeptEntries('wishes', readWish),
  async read(id) {
    await removals.get().get(id);
    const { productDetails } = readRecord(await Product.productDetails(id, { action: false }));
    const isWishlist = readProduct(productDetails)?.isWishlist;
    return isWishlist === undefined ? undefined : { isWishlist, token: defaultCurrency };
  },
});

/** What is put on the wishlist, or taken off it, on other screens than the list's. */
export const wishArrivals = wishes.arrivals;

/** Each looks before it toggles, and would see the product still listed while the other is on its way. */
export async function inTurnWithHeart<Answer>(id: string, remove: () => Promise<Answer>): Promise<Answer> {
  if (wishes.isUnderWay(id)) {
    // On a dead line the heart may take long, and whoever stands before the list is told.
    await Wishlist.getWishList();
    // Last, since any answer sends off what waited for the line.
    await wishes.untilQuiet(id);
  }
  const all = removals.get();
  const removal = remove().finally(() => all.delete(id));
  all.set(id, removal.catch(noop));
  return removal;
}

export const isHeartOnItsWay = wishes.isUnderWay;

async function attempt(id: string, wish: Wish) {
  // It looks first: where another phone has saved the product, the call would take it off the list.
  await hearts.attempt(id, { isWishlist: wish.isWishlist }, () => wishes.choose(id, wish));
  void refreshWishlistCount();
}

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
  try {
    await attempt(id, { isWishlist: !hearts.latest(product).isWishlist, token, variantId });
    store.dispatch(setWishList(product));
  } catch {
    // The heart has gone back.
  }
  taps.delete(id);
}

export const resumeWishes = () => wishes.resume(attempt);
