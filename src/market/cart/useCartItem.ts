import { Cart } from '@/core/api/Cart';
import { Wishlist } from '@/core/api/Wishlist';
import { readFailure } from '@/core/http/readFailure';
import { readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { hearts } from '@/market/catalogue/hearts';
import { defaultCurrency } from '@/market/catalogue/storeTokens';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { showAlert } from '@/platform/alert';
import { toast } from '@/ui/toast';

import type { CartItem } from './CartItem';
import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';

export interface CartChanges {
  reloadCart: () => Promise<void>;
  /** Told of each change until it has ended. */
  trackChange: (change: Promise<void>) => Promise<void>;
}

/** Each item has a lock of its own, held until the cart has been read again, so no step starts from a stale count. */
export function useCartItem(item: CartItem, { reloadCart, trackChange }: CartChanges) {
  const strings = usePackWithoutArabic(cartStrings);
  const { id: cartItemId, productId, productVariantCombinationId, currency = defaultCurrency } = item;
  const { submit, busy } = useSubmit(
    (work: () => Promise<void>) => trackChange(work()),
    (error) =>
      showAlert({
        title: strings.alert,
        message: readFailure(error).serverMessage ?? cartTexts.updateFailed,
      }),
  );

  async function sendQuantity(quantity: number) {
    await Cart.removeItemCart({
      cartItemId,
      productId,
      productVariantCombinationId: productVariantCombinationId ?? '',
      total_qty: quantity,
    });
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
    moveToWishlist: () => submit(saveForLater),
  };
}
