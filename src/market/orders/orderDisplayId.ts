import type { MarketOrder } from './MarketOrder';

const SHORT_LENGTH = 6;

/** What tells an order from the others on its buyer's cards. */
export const orderMark = (orderId: string) => `#${orderId.slice(-SHORT_LENGTH).toUpperCase()}`;

/** The tracking number once there is one, else the end of the order's id. */
export function orderDisplayId({ trackingNumber, id }: Pick<MarketOrder, 'trackingNumber' | 'id'>): string {
  if (trackingNumber.trim()) return trackingNumber;
  return id.replaceAll('-', '').slice(-SHORT_LENGTH).toUpperCase() || '-'.repeat(SHORT_LENGTH);
}
