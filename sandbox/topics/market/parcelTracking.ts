/*
 * Shows the buyer where a parcel is, combining the order's stage and shipment with the carrier
 * parcel if there is one. The journey is not stored but worked out from the order's dates.
 */
import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { parcelFor } from '../../world/market/carrierParcels.ts';
import { getOrder } from '../../world/market/orders.ts';
import type { StoredOrder } from '../../world/market/StoredOrder.ts';

// The carriers' service follows the parcels whose carrier the buyer chose, and all of this one's.
const FOLLOWED_CARRIER = 'BRT';
const HOUR_MS = 3_600_000;

/**
 * Events run from newest to oldest, and those still ahead are hidden. For an order made at noon,
 * pickup appears at 8 the next morning and the sorting centre at 18.
 */
function eventsOf({ createdAt, deliveredAt, address }: StoredOrder) {
  const after = (hours: number) => new Date(Date.parse(createdAt) + hours * HOUR_MS).toISOString();
  const events = [
    { date: after(30), message: 'At the sorting centre', city: 'Bologna' },
    { date: after(20), message: 'Picked up', city: 'Milano' },
  ].filter(({ date }) => Date.parse(date) < Date.now());
  if (deliveredAt) events.unshift({ date: deliveredAt, message: 'Delivered', city: address?.city ?? '' });
  return events;
}

market.get('shipment/shippo/tracking/:orderId', ({ me, params }) => {
  const order = getOrder(params.orderId);
  const { buyerId, shipment, stage } = order;
  const parcel = parcelFor(order.id);
  // Another member's order and an order that isn't followed get the same answer.
  if (buyerId !== me.id || !(parcel || shipment?.shippingCompany === FOLLOWED_CARRIER))
    refuse(404, 'SHIPPO_SHIPMENT_NOT_FOUND');
  // Used once the order has left the PAID stage; before that the parcel's own status is shown.
  const shipped = stage === 'DELIVERED' ? stage : 'IN_TRANSIT';
  return {
    data: {
      status: stage === 'PAID' ? parcel?.status : shipped,
      carrier: shipment?.shippingCompany ?? parcel?.rate.carrier,
      service: parcel?.label?.service ?? parcel?.rate.serviceName ?? 'Express',
      deliveryDays: parcel ? parcel.rate.deliveryDays : 2,
      trackingNumber: shipment?.trackingNumber,
      events: shipment ? eventsOf(order) : [],
    },
  };
});
