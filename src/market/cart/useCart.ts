/*
 * Loads the cart, lays the buyer's noted changes over it and runs the checkout. The displayed
 * items feed the note, the arrival check and the data handed to the next screen, so all of them
 * agree with what the buyer sees. Line changes, a running checkout and items that may still be
 * lacking are joined in isBusy.
 */
import { useEffect, useState } from 'react';

import { Cart } from '@/core/api/Cart';
import { serverWords } from '@/core/http/serverWords';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { useOnSeen } from '@/core/sending/useOnSeen';
import { useArrivals } from '@/lib/useArrivals';
import { useListed } from '@/lib/useListed';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { cartArrivals, getCartItems } from '@/market/catalogue/cartEntries';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { noteCartSeen } from '@/market/product/cartActions';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { readCart } from './CartItem';
import { cartLines } from './cartLines';
import { useCartNote } from './cartNote';
import { cartTexts } from './cartTexts';

/**
 * ask comes before the request, and the function it returns is then given the lines of that same
 * answer.
 */
async function fetchCart() {
  const hear = cartLines.ask();
  const cart = readCart(await Cart.getCart());
  hear(cart.cartdata);
  return cart;
}

export function useCart() {
  const cart = useLoad(['cart'], fetchCart);
  const changed = useStore(cartLines.records);
  // Changed fields are spread last and win: a line loaded with total_qty 2 whose changed fields
  // hold 3 shows 3.
  const items = useListed(cartLines, cart.data?.cartdata ?? [], cart).map((item) => ({
    ...item,
    ...changed[item.id]?.fields,
  }));
  const { mayLack, status } = useArrivals(cartArrivals, cart, {
    isEmpty: items.length === 0,
    isWatched: useIsWatched(),
  });
  useOnSeen(cart.data, ({ cartdata }) => noteCartSeen(cartdata));
  // The buyer may be back here before their order is placed.
  useOnPayment(cart.reload);
  // The cart marks of the product lists underneath follow what was changed here.
  useEffect(() => () => void getCartItems(), []);

  const [changes, setChanges] = useState(0);
  const [note, setNote] = useCartNote(items);

  /** Holds back the checkout, which must not go on with the cart as it was. */
  function trackChange(change: Promise<void>) {
    // A count rather than a flag, since lines lock separately and their changes can overlap: 0, 1,
    // 2, then 1 when the first ends, with the checkout still held.
    setChanges((count) => count + 1);
    // Counts down after a failure too, or the checkout would stay held. The promise still rejects,
    // so the caller can report the error.
    return change.finally(() => setChanges((count) => count - 1));
  }

  function openNextStep() {
    // Hands on the displayed items instead of the loaded ones, so changed quantities go along.
    const data = cart.data && { ...cart.data, cartdata: items };
    // The address step is skipped only for a loaded cart that has items and needs no shipping.
    if (data && !data.isShipping && items.length > 0)
      navigate(screens.checkout, { addressData: { digitalOnly: true, productData: {} }, cartData: data });
    else navigate(screens.address, { data });
  }

  const checkout = useSubmit(
    async () => {
      await CheckoutApi.startCheckout(note.trim());
    },
    {
      what: ['cart-checkout'],
      onError: (error) => toast.show(serverWords(error) ?? cartTexts.checkoutFailed),
      onDone: openNextStep,
      isStep: true,
    },
  );

  return {
    cart,
    status,
    items,
    trackChange,
    note,
    setNote,
    checkout,
    // Nobody pays for what they have not seen here.
    isBusy: checkout.busy || changes > 0 || mayLack,
  };
}
