import { createRecordChanges } from '@/lib/createRecordChanges';
import type { MarketOrder } from '@/market/orders/MarketOrder';

/** What the seller did to orders, for the list that they go back to before it has loaded again. */
export const orderChanges = createRecordChanges<MarketOrder>();

/** A correction of the tracking leaves the status as it is: the parcel may have arrived. */
export function noteShipped({ id, isShipment }: MarketOrder) {
  if (!isShipment) orderChanges.note(id, { fulfillmentStatus: 'FULFILLED' });
}
