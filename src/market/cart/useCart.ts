import { useEffect, useState } from 'react';

import { Cart } from '@/core/api/Cart';
import { serverWords } from '@/core/http/serverWords';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { readCart } from './CartItem';
import { cartTexts } from './cartTexts';

export function useCart() {
  const cart = useLoad(['cart'], async () => readCart(await Cart.getCart()));
  useOnReturn(useIsWatched(), cart.reload);
  // The cart marks of the product lists underneath follow what was changed here.
  useEffect(() => () => void getCartItems(), []);

  const [changes, setChanges] = useState(0);

  /** Holds back the checkout, which must not go on with the cart as it was. */
  function trackChange(change: Promise<void>) {
    setChanges((count) => count + 1);
    return change.finally(() => setChanges((count) => count - 1));
  }

  function openNextStep() {
    const { data } = cart;
    if (data && !data.isShipping && data.cartdata.length > 0)
      navigate(screens.checkout, { addressData: { digitalOnly: true, productData: {} }, cartData: data });
    else navigate(screens.address, { data });
  }

  const checkout = useSubmit(
    async (note: string) => {
      await CheckoutApi.startCheckout(note.trim());
    },
    {
      onError: (error) => toast.show(serverWords(error) ?? cartTexts.checkoutFailed),
      onDone: openNextStep,
      isStep: true,
    },
  );

  return {
    cart,
    trackChange,
    checkout,
    isBusy: checkout.busy || changes > 0,
  };
}
