import { Wishlist } from '@/core/api/Wishlist';
import { mayStillRun } from '@/core/http/readFailure';
import { serverWords } from '@/core/http/serverWords';
import { answerOr } from '@/core/sending/answerOr';
import { keepLooking } from '@/core/sending/keepLooking';
import { getStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useArrivals } from '@/lib/useArrivals';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { hearts } from '@/market/catalogue/hearts';
import { inTurnWithHeart, isHeartOnItsWay, wishArrivals } from '@/market/catalogue/toggleWishlist';
import { addLineToCart, beginMove, cartErrorText, isInCart } from '@/market/product/cartActions';
import { fetchProductPage } from '@/market/product/details/fetchProductPage';
import { fixedTexts } from '@/market/product/fixedTexts';
import { isOffSale, isSoldByCart } from '@/market/product/productRules';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { watchScreen } from '@/navigation/watchScreen';
import { toast } from '@/ui/toast';

import { readWishlistEntry, type WishlistEntry } from './WishlistEntry';

/** What has gone shows in no visit of the list, whichever it was taken off in. */
const entryChanges = createRecordChanges<WishlistEntry>();

async function fetchWishlist(): Promise<WishlistEntry[]> {
  const answer = await Wishlist.getWishList();
  if (!Array.isArray(answer)) throw new Error('The wishlist is not a list');
  return answer.map(readWishlistEntry);
}

async function sendToggle({ productId, bigbuyProductId, currency, variant }: WishlistEntry) {
  if (productId) return Wishlist.wishlistAddProduct(productId, currency, variant?.id);
  return bigbuyProductId ? Wishlist.wishlistToggleBigBuy(bigbuyProductId) : undefined;
}

const isListed = async (entry: WishlistEntry) => (await fetchWishlist()).some(({ id }) => id === entry.id);

/** By entry. A slow server may still come to its removal. */
const timedOutAt = createAccountStore(() => new Map<string, number>());

/**
 * The call only toggles: what has gone by an earlier try, whose answer got lost, would come back. Gives what the server
 * says about it, if anything.
 */
async function removeEntry(entry: WishlistEntry) {
  const findGone = async () => ((await isListed(entry)) ? undefined : '');
  const times = timedOutAt.get();
  const gone = await keepLooking(findGone, times.get(entry.id));
  if (gone !== undefined) return gone;
  return answerOr(sendToggle(entry), findGone).catch((error: unknown) => {
    if (mayStillRun(error)) times.set(entry.id, Date.now());
    throw error;
  });
}

const showRefusal = (error: unknown) => toast.show(serverWords(error) ?? fixedTexts.removeFailed);

export function useWishlist() {
  const list = useLoad(
    ['wishlist'],
    async () => {
      void getCartItems();
      return fetchWishlist();
    },
    entryChanges,
  );
  const { reload } = list;
  const { status } = useArrivals(wishArrivals, list, {
    isEmpty: list.data?.length === 0,
    isWatched: useIsWatched(),
  });

  async function handleRemove(entry: WishlistEntry, { silent = false } = {}) {
    if (!entry.productId && !entry.bigbuyProductId) return;
    const remove = () => removeEntry(entry);
    await (entry.productId ? inTurnWithHeart(entry.productId, remove) : remove()).then((answer) => {
      if (!silent) toast.show(answer);
      entryChanges.note(entry.id, { isGone: true });
      // Another variant of it may stay.
      const isWishlist = list.data?.some(
        ({ id, productId }) => id !== entry.id && productId === entry.productId,
      );
      // One that was tapped meanwhile shows what is to come.
      if (entry.productId && !isHeartOnItsWay(entry.productId)) hearts.note(entry.productId, { isWishlist });
    }, showRefusal);
    void reload();
  }

  async function handleCard(entry: WishlistEntry) {
    const { productId, variant } = entry;
    if (!productId) return;
    const isStillHere = watchScreen();
    const { details } = await fetchProductPage(productId, { isReload: true });
    const isForCart = isSoldByCart(details);
    // Whoever has won an auction can still pay for it, also once its seller has archived it.
    if (isForCart && isOffSale(details)) return toast.show(getStrings().pdOutOfStock);
    // The heart of a card names neither size nor colour, and an auction is for its page.
    if (!isForCart || (!variant && details.productVariantCombination.length > 0)) {
      if (isStillHere()) push(screens.productDetails, { data: { id: productId } });
      return;
    }
    const line = { productId, total_qty: 1, productVariantCombinationId: variant?.id };
    // Another phone may have moved it.
    const isMoved = !(await isListed(entry)) && (await isInCart(line));
    if (!isMoved && !(await addLineToCart(line, beginMove(entry.id)))) return;
    toast.show(fixedTexts.added);
    await handleRemove(entry, { silent: true });
  }

  // One lock for both: the server toggles, so a second removal would put the entry back.
  const { submit, busy } = useSubmit((change: () => Promise<void>) => change(), {
    what: ['wishlist'],
    onError: (error) => toast.show(cartErrorText(error)),
  });

  return {
    list,
    status,
    busy,
    remove: (entry: WishlistEntry) => submit(() => handleRemove(entry)),
    moveToCart: (entry: WishlistEntry) => submit(() => handleCard(entry)),
  };
}
