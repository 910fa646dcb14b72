import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { getOrder } from '../../world/market/orders.ts';

// The carriers' service follows this one's parcels alone.
const FOLLOWED_CARRIER = 'BRT';
const HOUR_MS = 3_600_000;

market.get('shipment/shippo/tracking/:orderId', ({ me, params }) => {
  const { buyerId, shipment, stage, createdAt, deliveredAt, address } = getOrder(params.orderId);
  if (buyerId !== me.id || shipment?.shippingCompany !== FOLLOWED_CARRIER)
    refuse(404, 'SHIPPO_SHIPMENT_NOT_FOUND');
  const after = (hours: number) => new Date(Date.parse(createdAt) + hours * HOUR_MS).toISOString();
  const events = [
    { date: after(30), message: 'At the sorting centre', city: 'Bologna' },
    { date: after(20), message: 'Picked up', city: 'Milano' },
  ];
  if (deliveredAt) events.unshift({ date: deliveredAt, message: 'Delivered', city: address?.city ?? '' });
  return {
    data: {
      status: stage === 'DELIVERED' ? stage : 'IN_TRANSIT',
      carrier: shipment.shippingCompany,
      service: 'Express',
      deliveryDays: 2,
      trackingNumber: shipment.trackingNumber,
      events,
    },
  };
});
