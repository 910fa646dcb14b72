/*
 * Connects the partner order world to the market routes: members list, quote, pay and cancel their
 * orders, and the rules for each step stay in the world module. It also registers the purchase
 * kind for shops outside, and offers the next step of each open order as a waiting action.
 */
import { market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { notify } from '../../world/notifications.ts';
import {
  advance,
  cancel,
  outsidePurchase,
  partnerOrders,
  pay,
  quote,
} from '../../world/partner/partnerOrders.ts';
import { purchaseKinds } from '../../world/purchases.ts';

market.get('shopify-catalog/orders', ({ me }) => ({ data: partnerOrders(me.id) }));

market.post('shopify-catalog/orders/quote', ({ me, body }) => ({
  data: quote(me.id, body.text('productId'), body.number('quantity'), body.number('addressId')),
}));

market.post('shopify-catalog/orders/:id/pay', ({ me, params, body }) => ({
  data: pay(me.id, params.id, body.oneOf('payWith', ['QVR', 'USDC', 'GIFT'])),
}));

market.post('shopify-catalog/orders/:id/cancel', ({ me, params }) => ({ data: cancel(me.id, params.id) }));

// Here the purchase carries only a reference, from which outsidePurchase works out the rest.
purchaseKinds.set('shopify', (me, input) => outsidePurchase(me.id, input.text('ref')));

/**
 * Keyed by the status an order is in now. A status without an entry has nothing to wait for, so
 * its order is not shown.
 */
const NEXT = new Map([
  ['PAID', 'Corvanta buys it'],
  ['PURCHASED', 'The shop ships it'],
  ['SHIPPED', 'The parcel arrives'],
]);

showWaiting((me) =>
  partnerOrders(me.id).flatMap((order) => {
    const answer = NEXT.get(order.status);
    return answer
      ? [
          {
            title: `${order.title} from ${order.shopName}`,
            answers: {
              [answer]: () => {
                // The order moves on first, so that the member hears of a step already taken.
                advance(order);
                notify(me.id, null, 'PARTNER_ORDER', { orderId: order.id });
              },
            },
          },
        ]
      : [];
  }),
);
