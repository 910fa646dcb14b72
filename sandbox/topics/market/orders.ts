/*
 * Lets buyers see, cancel, receive and repeat their orders, and offers the next step of each order
 * as a waiting answer. Changes to an order are handed to the shared order functions, while
 * repeating one writes straight into the cart.
 */
import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { carts, nextCartLineId, stockOf } from '../../world/market/carts.ts';
import { deliveryFor, endDelivery } from '../../world/market/driveDeliveries.ts';
import {
  cancelLines,
  deliverOrder,
  getOrder,
  ordersOf,
  shipOrder,
  stateOf,
} from '../../world/market/orders.ts';
import { orderForBuyer } from '../../world/market/orderViews.ts';
import { listings } from '../../world/market/products.ts';
import type { StoredOrder } from '../../world/market/StoredOrder.ts';
import { getStore } from '../../world/market/stores.ts';
import { notify } from '../../world/notifications.ts';

function ownOrder(memberId: number, id: string): StoredOrder {
  const order = getOrder(id);
  // Someone else's order gets the same answer as one that is not there, so its existence is not
  // revealed.
  return order.buyerId === memberId ? order : refuse(404, 'ORDER_NOT_FOUND');
}

market.get('order/my-orders', ({ me }) => ordersOf(me.id).map(orderForBuyer));

market.put('order', ({ me, body }) => {
  const order = ownOrder(me.id, body.text('orderId'));
  cancelLines(
    order,
    order.lines.map(({ id }) => id),
  );
  // The store's owner is notified from here only when endDelivery reports that it ended nothing.
  if (!endDelivery(order.id))
    notify(getStore(order.storeId).userId, null, 'ORDER_CANCELLED', { orderId: order.id });
  return { message: 'Order cancelled' };
});

market.put('order/received/:lineId', ({ me, params }) => {
  // Any line of the order identifies it, and the whole order is then marked as delivered. Line ids
  // are compared as text because the path is text.
  const order = ordersOf(me.id).find(({ lines }) => lines.some(({ id }) => String(id) === params.lineId));
  deliverOrder(order ?? refuse(404, 'ORDER_NOT_FOUND'));
  return { message: 'Order received' };
});

// Whatever is still in stock.
market.post('order/re-purchase', ({ me, body }) => {
  const cart = carts(me.id);
  let added = 0;
  // Each line adds one unit, whatever quantity was ordered: a line of 3 puts 1 in the cart. The
  // cart is searched afresh every time, so two lines of the same product and variant raise one
  // cart line to 2.
  for (const { productId, variantId } of ownOrder(me.id, body.text('orderId')).lines) {
    const line = cart.find(
      (item) => item.productId === productId && item.productVariantCombinationId === variantId,
    );
    const listing = listings().find(({ id }) => id === productId);
    // Skips products no longer listed, and those whose cart quantity already reaches the stock:
    // with 1 in the cart and 1 in stock nothing is added.
    if (!listing || (line?.total_qty ?? 0) >= stockOf(listing, variantId)) continue;
    added += 1;
    if (line) line.total_qty += 1;
    else
      cart.push({
        id: nextCartLineId(),
        productId,
        productVariantCombinationId: variantId,
        total_qty: 1,
        currency: 'QVR',
      });
  }
  // Refused only when no line could be added; a partial success is a success.
  if (added === 0) refuse(400, 'NOT_ENOUGH_STOCK', { message: 'Not in stock any more.' });
  return { message: 'Added to your cart' };
});

/**
 * Number and link are built from the order number, so they agree: order 57 gets CQ57IT in both.
 */
const byCourier = ({ orderNumber }: StoredOrder) => ({
  trackingNumber: `CQ${orderNumber}IT`,
  shippingCompany: 'Poste Italiane',
  trackingUrl: `https://track.example/CQ${orderNumber}IT`,
});

function answersFor(order: StoredOrder): Record<string, () => void> {
  const state = stateOf(order);
  const delivery = deliveryFor(order.id);
  // While a courier has the order, its steps are offered with the delivery instead. After a
  // fallback the order moves on here like any other.
  if (delivery && delivery.status !== 'FALLBACK') return {};
  if (state === 'SHIPPED')
    return {
      'It is delivered': () => {
        deliverOrder(order);
        notify(order.buyerId, null, 'ORDER_DELIVERED', { orderId: order.id, buyerId: order.buyerId });
      },
    };
  // Past this point the order is paid and not yet shipped, so shipping is the only step left to
  // offer.
  if (state !== 'PAID') return {};
  const { userId } = getStore(order.storeId);
  return { 'The seller ships it': () => shipOrder(order, userId, byCourier(order)) };
}

showWaiting((me) =>
  ordersOf(me.id)
    .map((order) => ({
      title: `Order ${order.orderNumber} from ${getStore(order.storeId).name}`,
      answers: answersFor(order),
    }))
    .filter(({ answers }) => Object.keys(answers).length > 0),
);
