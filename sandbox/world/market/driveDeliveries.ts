import type { DriveStatus } from '@/market/delivery/driveStatus';

import { refuse } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import { orderIdOf, SEEDED_ORDERS } from './orderIds.ts';

export interface StoredDelivery {
  orderId: string;
  status: DriveStatus;
}

/** The orders that a courier brings on the same day. */
export const driveDeliveries = createState((): StoredDelivery[] => [
  { orderId: orderIdOf(SEEDED_ORDERS.avasLamp), status: 'PICKED_UP' },
  { orderId: orderIdOf(SEEDED_ORDERS.newSale), status: 'DRIVER_ASSIGNED' },
]);

/** Its store cannot ship it meanwhile. */
export function refuseWithCourier(orderId: string) {
  const delivery = driveDeliveries().find((known) => known.orderId === orderId);
  if (delivery && !['FALLBACK', 'CANCELLED'].includes(delivery.status))
    refuse(409, 'ORDER_WITH_COURIER', { message: 'A courier delivers this order.' });
}
