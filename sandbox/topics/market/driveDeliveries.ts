/*
 * Quotes courier deliveries for a cart, shows them to buyer and seller, and moves them from status
 * to status. The member's role on an order decides what they see and may do. Sellers start the
 * search and settle a failed one, while the courier's own steps are offered as waiting answers.
 */
import { compact, groupBy, sumBy } from 'es-toolkit';

import type { DriveStatus } from '@/market/delivery/driveStatus';

import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { carts } from '../../world/market/carts.ts';
import { shippingKindOf } from '../../world/market/delivery.ts';
import {
  deliveryFor,
  driveDeliveries,
  driveOfferOf,
  moveDelivery,
  trackingOf,
} from '../../world/market/driveDeliveries.ts';
import { getOrder } from '../../world/market/orders.ts';
import { getListing } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { mayIn } from '../../world/market/storeTeams.ts';

// For the stores in the member's cart.
market.post('zibbo-drive/quote', ({ me, body }) => {
  const to = { lat: body.number('lat'), lng: body.number('lng') };
  const shipped = carts(me.id).filter(({ productId }) => shippingKindOf(getListing(productId)));
  // Grouping turns the store ids into string keys, which is why they go back through Number below.
  const stores = groupBy(shipped, ({ productId }) => getListing(productId).storeId);
  const offers = Object.entries(stores).map(([storeId, lines]) => {
    // Units, not lines, are what the offer is asked for: lines of 2 and 1 make 3.
    const units = sumBy(lines, (line) => line.total_qty);
    const offer = driveOfferOf(Number(storeId), units, to);
    // A store without an offer passes its empty result on, and compact drops it from the answer.
    return offer && { ...offer, productIds: lines.map(({ productId }) => productId) };
  });
  return { data: { enabled: true, code: 'CORVANTA_DRIVE', stores: compact(offers) } };
});

/** On which side of an order's delivery the member stands. */
function roleOf(memberId: number, orderId: string): 'CUSTOMER' | 'SELLER' | undefined {
  const { buyerId, storeId } = getOrder(orderId);
  // Checked first, so a member who buys from a store they also work for counts as the customer.
  if (buyerId === memberId) return 'CUSTOMER';
  return mayIn(memberId, getStore(storeId), 'orders') ? 'SELLER' : undefined;
}

// Of the orders that the member bought or sells.
market.get('zibbo-drive/orders', ({ me, query }) => {
  const ids = query.text('ids').split(',');
  // Orders in which the member has no part are left out silently, whereas asking for a single one
  // is refused.
  const own = driveDeliveries().filter(({ orderId }) => ids.includes(orderId) && roleOf(me.id, orderId));
  return {
    data: { deliveries: Object.fromEntries(own.map(({ orderId, status }) => [orderId, { status }])) },
  };
});

market.get('zibbo-drive/orders/:id', ({ me, params }) => {
  const delivery = found(deliveryFor(params.id), 'DRIVE_DELIVERY_NOT_FOUND');
  return { data: trackingOf(delivery, roleOf(me.id, params.id) ?? refuse(403, 'NOT_ALLOWED')) };
});

function soldDelivery(memberId: number, orderId: string) {
  const delivery = found(deliveryFor(orderId), 'DRIVE_DELIVERY_NOT_FOUND');
  // A buyer is refused here even though they may follow the same delivery.
  return roleOf(memberId, orderId) === 'SELLER' ? delivery : refuse(403, 'NOT_ALLOWED');
}

market.post('zibbo-drive/orders/:id/ready', ({ me, params }) => {
  const delivery = soldDelivery(me.id, params.id);
  // Only a waiting delivery starts the search. Calling again later changes nothing and returns the
  // tracking as it stands.
  if (delivery.status === 'AWAITING_READY') moveDelivery(delivery, 'SEARCHING');
  return { data: trackingOf(delivery, 'SELLER') };
});

market.post('zibbo-drive/orders/:id/fallback', ({ me, params, body }) => {
  const delivery = soldDelivery(me.id, params.id);
  // SHIP gives the courier up, after which the order can be shipped by the seller like any other.
  // RETRY searches again.
  moveDelivery(delivery, body.oneOf('action', ['SHIP', 'RETRY']) === 'SHIP' ? 'FALLBACK' : 'SEARCHING');
  return { data: trackingOf(delivery, 'SELLER') };
});

/**
 * Maps a status to the answers it offers and where each leads, for example from SEARCHING through
 * DRIVER_ASSIGNED and PICKED_UP to DELIVERED. A status without an entry, such as NO_DRIVER, offers
 * none and waits for the seller's choice.
 */
const ANSWERS: Partial<Record<DriveStatus, Record<string, DriveStatus>>> = {
  SEARCHING: { 'A courier takes it': 'DRIVER_ASSIGNED', 'No courier is free': 'NO_DRIVER' },
  DRIVER_ASSIGNED: { 'The courier picks it up': 'PICKED_UP' },
  PICKED_UP: { 'The courier delivers it': 'DELIVERED' },
};

showWaiting((me) =>
  driveDeliveries()
    .filter(({ orderId, status }) => {
      const { buyerId, storeId } = getOrder(orderId);
      // Shown to the buyer and to the member whose id the store carries, not to the rest of its
      // team.
      return ANSWERS[status] && [buyerId, getStore(storeId).userId].includes(me.id);
    })
    .map((delivery) => ({
      title: `Courier for order ${getOrder(delivery.orderId).orderNumber}`,
      answers: Object.fromEntries(
        Object.entries(ANSWERS[delivery.status] ?? {}).map(([answer, status]) => [
          answer,
          () => moveDelivery(delivery, status),
        ]),
      ),
    })),
);
