import { readId, readIfRecord, readNumber, readRecord, readText, readTexts } from '@/lib/read';

/** The parcel that brings a returned item back. */
export interface ShipmentRefund {
  shippingCompany: string;
  shipmentTrackingNumber: string;
  trackingUrl: string;
}

/** A buyer's request to be refunded for one item of an order. A text that is missing is empty. */
export interface RefundRequest extends Record<
  | 'orderId'
  | 'userId'
  | 'storeId'
  | 'refundStatus'
  | 'receiveStatus'
  | 'createdAt'
  | 'productImage'
  | 'productCategory'
  | 'productName'
  | 'currency'
  | 'sizeValue'
  | 'colorValue'
  | 'refundReason',
  string
> {
  id: string;
  /** The item's price in dollars. */
  usd: number;
  /** The same in the token that the buyer paid with: what the seller grants. */
  price?: number;
  defaultPrice?: number;
  /** Null until the buyer has sent the item back. */
  ShipmentRefund?: ShipmentRefund | null;
}

const readShipment = (value: unknown) =>
  readIfRecord(value, (raw): ShipmentRefund => ({
    ...readTexts(raw, ['shippingCompany', 'trackingUrl']),
    shipmentTrackingNumber: readId(raw.shipmentTrackingNumber) ?? readId(raw.trackingNumber) ?? '',
  }));

export function readRefundRequest(value: unknown): RefundRequest | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    ...readTexts(raw, [
      'orderId',
      'userId',
      'storeId',
      'receiveStatus',
      'createdAt',
      'productImage',
      'productCategory',
      'productName',
      'currency',
      'sizeValue',
      'colorValue',
      'refundReason',
    ]),
    id,
    refundStatus: readText(raw.refundStatus) ?? '',
    usd: readNumber(raw.usd) ?? 0,
    price: readNumber(raw.price),
    defaultPrice: readNumber(raw.defaultPrice),
    ShipmentRefund: raw.ShipmentRefund === null ? null : readShipment(raw.ShipmentRefund),
  };
}
