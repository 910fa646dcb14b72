import { Cart } from '@/core/api/Cart';
import { Wishlist } from '@/core/api/Wishlist';
import { requireList } from '@/core/http/requireRecord';
import { serverWords } from '@/core/http/serverWords';
import { answerOr } from '@/core/sending/answerOr';
import { readRecord, readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { hearts } from '@/market/catalogue/hearts';
import { defaultCurrency } from '@/market/catalogue/storeTokens';
import { wishArrivals } from '@/market/catalogue/toggleWishlist';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import { type CartItem, readCartItem } from './CartItem';
import { cartLines } from './cartLines';
import { quantityOf } from './cartRules';
import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';

export interface CartChanges {
  reloadCart: () => Promise<void>;
  /** Told of each change until it has ended. */
  trackChange: (change: Promise<void>) => Promise<void>;
}

async function fetchQuantity(lineId: string) {
  const { cartdata } = readRecord(await Cart.getCart());
  const line = requireList(cartdata, (sent) => readCartItem(sent, 0)).find(({ id }) => id === lineId);
  return line ? quantityOf(line) : 0;
}

/** Each item has a lock of its own, held until the cart has been read again, so no step starts from a stale count. */
export function useCartItem(item: CartItem, { reloadCart, trackChange }: CartChanges) {
  const strings = usePackWithoutArabic(cartStrings);
  const { id: cartItemId, productId, productVariantCombinationId, currency = defaultCurrency } = item;
  const { submit, busy } = useSubmit((work: () => Promise<void>) => trackChange(work()), {
    what: ['cart-line', cartItemId],
    onError(error) {
      showAlert({ title: strings.alert, message: serverWords(error) ?? cartTexts.updateFailed });
      // The product may be gone, and its line with it.
      void reloadCart();
    },
  });

  async function sendQuantity(quantity: number) {
    const change = Cart.removeItemCart({
      cartItemId,
      productId,
      productVariantCombinationId: productVariantCombinationId ?? '',
      total_qty: quantity,
    });
    const findDone = async () => (await fetchQuantity(cartItemId)) === quantity || undefined;
    // Another phone may have taken it out first.
    await answerOr(change, findDone, { afterRefusal: quantity === 0 });
    cartLines.note(cartItemId, quantity === 0 ? { isGone: true } : { total_qty: quantity });
    await reloadCart();
  }

  const saveForLater = () =>
    Wishlist.wishlistAddProduct1(productId, currency, productVariantCombinationId).then(
      (answer) => {
        toast.show(readText(answer));
        hearts.note(productId, { isWishlist: true });
        return sendQuantity(0);
      },
      // The item stays in the cart, which says enough.
      () => undefined,
    );

  return {
    busy,
    setQty: (quantity: number) => submit(() => sendQuantity(quantity)),
    moveToWishlist: () => submit(() => wishArrivals.track(saveForLater())),
  };
}
