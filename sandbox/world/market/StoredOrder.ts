import type { Address } from './addresses.ts';
import { orderIdOf } from './orderIds.ts';

/** One unit, as it was when it was bought. Prices are in dollars. */
export interface OrderLine {
  id: number;
  productId: number;
  variantId?: number;
  name: string;
  image?: string;
  colorValue?: string;
  sizeValue?: string;
  price: number;
  fullPrice: number;
  shipping: string;
  state: 'kept' | 'cancelled' | 'returned';
  refundStatus: 'NOTREQUESTED' | 'REQUESTED' | 'ACCEPTED' | 'REJECTED' | 'COMPLETED';
  isReviewed: boolean;
}

export interface Shipment {
  trackingNumber: string;
  shippingCompany: string;
  trackingUrl: string;
  plannedShipmentDate?: string;
}

/** What one checkout bought in one store. */
export interface StoredOrder {
  id: string;
  /** For people. */
  orderNumber: number;
  createdAt: string;
  buyerId: number;
  storeId: number;
  lines: OrderLine[];
  shippingUsd: number;
  discountUsd: number;
  payWith: 'USDC' | 'QVR' | 'GIFT' | 'OUTSIDE';
  address?: Address;
  shippingMethod?: 'Dhl' | 'Personal';
  note?: string;
  stage: 'PAID' | 'SHIPPED' | 'DELIVERED';
  /** Who first handled it for the store. */
  handledBy?: number;
  shipment?: Shipment;
  deliveredAt?: string;
  paidBackUsd: number;
  /** What its store gave back of it, once the store was paid. */
  returnedUsd?: number;
}

export type OrderState = StoredOrder['stage'] | 'CANCELLED' | 'RETURNED';

export interface PaidOrder extends Pick<
  StoredOrder,
  'buyerId' | 'storeId' | 'shippingUsd' | 'discountUsd' | 'payWith' | 'address' | 'shippingMethod' | 'note'
> {
  lines: Omit<OrderLine, 'id'>[];
}

export function orderFrom(paid: PaidOrder, orderNumber: number, createdAt: string): StoredOrder {
  return {
    ...paid,
    id: orderIdOf(orderNumber),
    orderNumber,
    createdAt,
    lines: paid.lines.map((line, index) => ({ ...line, id: orderNumber * 100 + index + 1 })),
    // Without anything that has to travel, the buyer has it already.
    stage: paid.shippingMethod ? 'PAID' : 'DELIVERED',
    paidBackUsd: 0,
  };
}
