import type { DriveStatus } from '@/market/delivery/driveStatus';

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
