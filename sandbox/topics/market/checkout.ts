/*
 * Prices the cart in the currency the member pays with, takes the payment and books the orders.
 * The quote and the order convert through the same inToken.
 */
import type { Fields } from '../../kit/fields.ts';
import { market } from '../../kit/routes.ts';
import { spendGiftCards } from '../../world/giftCards.ts';
import { debit, RATES } from '../../world/ledger.ts';
import {
  bookOrder,
  checkOrder,
  checkoutNote,
  orderPurchase,
  priceOrder,
} from '../../world/market/checkout.ts';
import { purchaseKinds, toCents } from '../../world/purchases.ts';

const payWithOf = (body: Fields) => body.oneOf('payWith', ['USDC', 'QVR', 'GIFT']);

/**
 * Divides dollars by the token's rate: at a rate of 0.5, 10 dollars become 20 tokens. Gift cards
 * count in dollars, hence 1.
 */
const inToken = (dollars: number, body: Fields) =>
  toCents(dollars / { USDC: RATES.USDC, QVR: RATES.VCVQ, GIFT: 1 }[payWithOf(body)]);

market.put('cart/checkout', ({ me, body }) => {
  checkoutNote(me.id).text = body.optional.text('specialInstruction');
  return { message: 'Checkout started' };
});

market.post('order/quote', ({ me, body }) => {
  const { subtotalUsd, shippingUsd, promo, totalUsd } = priceOrder(me.id, body);
  return { data: { subtotalUsd, shippingUsd, promo, totalUsd, totalToken: inToken(totalUsd, body) } };
});

market.post('order', ({ me, body }) => {
  const order = checkOrder(me.id, body);
  const payWith = payWithOf(body);
  const amount = inToken(order.totalUsd, body);
  // Payment comes before booking, so a payment that throws leaves no order behind.
  if (payWith === 'GIFT') spendGiftCards(me.id, amount);
  else
    debit(me.id, {
      kind: 'spend',
      label: 'order',
      isZibbo: true,
      token: payWith === 'USDC' ? 'rAVUD' : 'vCVQ',
      amount,
    });
  return { data: { orderIds: bookOrder(me.id, order, payWith).map(({ id }) => id) } };
});

// Registered on loading, so that other ways of paying can buy a cart by this kind.
purchaseKinds.set('zibbo', (me, input) => orderPurchase(me.id, input));
