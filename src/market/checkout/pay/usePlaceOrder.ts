import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { readFailure } from '@/core/http/readFailure';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { beginSending } from '@/lib/underWay';
import { useOnChange } from '@/lib/useOnChange';
import type { CartItem } from '@/market/cart/CartItem';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { CART } from '@/market/checkout/CART';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import type { Quote } from '@/market/checkout/client/Quote';
import { useShippoCheckoutError } from '@/market/delivery/useCheckoutShippo';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useSheet } from '@/ui/overlays/useSheet';

import { errorText, NOT_ENOUGH } from './errorText';
import { isOrderAsSeen } from './isOrderAsSeen';
import { isSamePrice, type Price } from './isSamePrice';
import { useChangeText } from './useChangeText';
import type { Order } from './useOrder';

/** `items` are those on show. `mayPay` tells whether nothing else pays for the cart already. The screen asks the buyer about that. */
export function usePlaceOrder(
  { body, code, quote, token, delivery, isShort, requote, readPrice }: Order,
  items: readonly CartItem[],
  mayPay: () => Promise<boolean>,
) {
  const saleText = useBlackFridayStrings();
  const carrierErrorText = useShippoCheckoutError();
  const changeText = useChangeText(code);
  const sheet = useSheet();
  const [error, setError] = useState<string>();
  const [isPlaced, setPlaced] = useState(false);
  /** What the buyer saw when they went on to pay. The sheet hides what has come into the cart since. */
  const [seen, setSeen] = useState(items);
  /** The last one there was, also while it is asked for anew. */
  const price = useRef<Price>({ quote, items });

  // The carriers may answer only while the buyer reads what it costs.
  useOnChange(quote, tellOfChange);
  useOnChange(items, tellOfChange);

  useOnCovered(quote && isShort(token), () =>
    setError((shown) => (shown === NOT_ENOUGH ? undefined : shown)),
  );

  function tellOfChange() {
    // An order that is being placed empties the cart.
    if (!quote || paying) return;
    const now = { quote, items };
    if (sheet.visible && !isSamePrice(now, price.current)) setError((shown) => shown ?? changeText(quote));
    price.current = now;
  }

  function recover(failure: unknown) {
    if (delivery.leaveCourier(failure)) {
      sheet.close();
      return;
    }
    const { code = '' } = readFailure(failure);
    const carrierText = carrierErrorText(failure);
    setError(
      code.startsWith('PROMO_CODE_') ? saleText(bfErrorKey(code)) : (carrierText ?? errorText(failure)),
    );
    if (carrierText) delivery.shippo.reload();
  }

  function complete({ totalToken, totalUsd }: Quote) {
    sheet.close();
    setPlaced(true);
    navigate(screens.orderComplete, {
      paid: totalToken,
      payWith: token,
      totalUsd,
      isDigital: delivery.isDigital,
    });
  }

  async function isStillDue() {
    if (!quote) return false;
    if (!(await mayPay())) {
      sheet.close();
      return false;
    }
    const now = await readPrice();
    // Only afterwards, or it would lack what a seller has changed just before the price was worked out.
    const { cartdata } = await CheckoutApi.cart();
    if (!now || !isSamePrice({ quote: now, items: cartdata }, { quote, items })) {
      void requote();
      setError(changeText(now));
      return false;
    }
    price.current = { quote: now, items };
    if (isOrderAsSeen(cartdata, seen)) return true;
    sheet.close();
    return false;
  }

  const { pay, busy: paying } = usePayment({
    what: CART,
    async confirm() {
      setError(undefined);
      // A buyer who leaves meanwhile and comes back must not begin to pay in another way.
      const end = beginSending(CART);
      return end !== undefined && isStillDue().finally(end);
    },
    send: () => CheckoutApi.placeOrder(body).finally(() => void getCartItems()),
    onDone: () => price.current.quote && complete(price.current.quote),
    onRefused: recover,
  });

  function askToConfirm() {
    // A discount code that is still being typed counts.
    Keyboard.dismiss();
    setError(undefined);
    setSeen(items);
    void requote();
    sheet.open();
  }

  return { sheet, askToConfirm, pay, paying, isPlaced, error };
}
