import { useState } from 'react';

import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { readFailure } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { getCartItems } from '@/market/catalogue/cartEntries';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import type { Quote } from '@/market/checkout/client/Quote';
import { useShippoCheckoutError } from '@/market/delivery/useCheckoutShippo';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useSheet } from '@/ui/overlays/useSheet';

import { errorText } from './errorText';
import type { Order } from './useOrder';

export function usePlaceOrder({ body, quote, token, delivery, requote }: Order) {
  const saleText = useBlackFridayStrings();
  const carrierErrorText = useShippoCheckoutError();
  const sheet = useSheet();
  const [error, setError] = useState<string>();
  const [isPlaced, setPlaced] = useState(false);

  function recover(failure: unknown) {
    if (delivery.leaveCourier(failure)) {
      sheet.close();
      return;
    }
    const { code = '', message } = readFailure(failure);
    const carrierText = carrierErrorText(failure);
    setError(
      code.startsWith('PROMO_CODE_') ? saleText(bfErrorKey(code)) : (carrierText ?? errorText(message)),
    );
    if (carrierText) void delivery.shippo.reload();
  }

  function complete({ totalToken, totalUsd }: Quote) {
    sheet.close();
    setPlaced(true);
    navigate(screens.orderComplete, { paid: totalToken, payWith: token, totalUsd });
  }

  const { pay, busy: paying } = usePayment({
    what: ['order'],
    async confirm() {
      setError(undefined);
      return quote !== undefined;
    },
    send: () => CheckoutApi.placeOrder(body).finally(() => void getCartItems()),
    onDone: () => quote && complete(quote),
    onRefused: recover,
  });

  function askToConfirm() {
    setError(undefined);
    void requote();
    sheet.open();
  }

  return { sheet, askToConfirm, pay, paying, isPlaced, error };
}
