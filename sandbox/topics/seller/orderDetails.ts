/*
 * Lets a seller open, ship or cancel a single order. Each route fetches the order through the same
 * check of the member's 'orders' right, and those that change it ask about a courier before they
 * do.
 */
import { market } from '../../kit/routes.ts';
import { refuseWithCourier } from '../../world/market/driveDeliveries.ts';
import { cancelLines, getOrder, shipAnew } from '../../world/market/orders.ts';
import { orderInFull } from '../../world/market/orderViews.ts';
import type { Shipment, StoredOrder } from '../../world/market/StoredOrder.ts';
import { storeWith } from '../../world/market/storeTeams.ts';

/**
 * The order has to be fetched first, as only it tells which store to check. The store that comes
 * back isn't needed; the call is there for its check.
 */
function orderSoldBy(memberId: number, id: string) {
  const order = getOrder(id);
  storeWith(memberId, order.storeId, 'orders');
  return order;
}

/**
 * Both ways of shipping end here, so the courier check can't be left out of one of them. It must
 * stay ahead of shipAnew, which changes the order.
 */
function ship(order: StoredOrder, by: number, shipment: Shipment) {
  refuseWithCourier(order.id);
  shipAnew(order, by, shipment);
}

market.get('order/seller/:id', ({ me, params }) => orderInFull(orderSoldBy(me.id, params.id)));

market.post('shipment/custom', ({ me, body }) => {
  const order = orderSoldBy(me.id, body.text('orderId'));
  ship(order, me.id, {
    trackingNumber: body.optional.text('trackingNumber') ?? '',
    shippingCompany: body.text('shippingCompany'),
    trackingUrl: body.optional.text('trackingUrl') ?? '',
  });
  return 'Order fulfilled';
});

market.post('shipment/dhl', ({ me, body }) => {
  const order = orderSoldBy(me.id, body.text('orderId'));
  // Built from the order's number, so the same order gets the same tracking number each time: 1234
  // gives JD12340014600.
  const trackingNumber = `JD${order.orderNumber}0014600`;
  ship(order, me.id, {
    trackingNumber,
    shippingCompany: 'DHL',
    trackingUrl: `https://track.example/${trackingNumber}`,
    plannedShipmentDate: body.optional.text('plannedShipmentDate'),
  });
  return 'DHL collects the parcel on the chosen day.';
});

market.delete('order/:id', ({ me, params, body }) => {
  const order = orderSoldBy(me.id, params.id);
  refuseWithCourier(order.id);
  cancelLines(order, body.texts('productOrderIds').map(Number), me.id);
  return { message: 'Order cancelled' };
});
