import { marketApi } from '@/core/http/apiClient';
import { untilGone } from '@/core/http/isGone';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

interface PageQuery {
  page: number;
  limit: number;
}

/** A parcel sent by the seller. The kind "Dhl" has a date, the others have the tracking. */
export type Fulfilment =
  | { orderId: string; trackingNumber: string; shippingCompany: string; trackingUrl: string }
  | { orderId: string; plannedShipmentDate: string };

/** Reasons and decisions travel in English, whatever the app's language. */
export const Order = {
  getAllOrders: (signal?: AbortSignal) => marketApi.get(EndPoints.myorder, { signal }),
  /** Takes the id of one line, and counts for the whole order. */
  receivedOrder: (lineId: string) => marketApi.put(apiPath`order/received/${lineId}`),
  cancelOrder: (body: { orderId: string }) => marketApi.put(EndPoints.cancelOrder, body),
  /** Fills the cart with what was bought. */
  repurchase: (orderId: string) => marketApi.post(EndPoints.repurchase, { orderId }),

  orderReturn: (lineId: string, reason: string) =>
    marketApi.post(apiPath`order/${lineId}/return`, { refundReason: reason }),
  getRefundedProducts: (page: number, limit: number, signal?: AbortSignal) =>
    marketApi.get(EndPoints.getRefundedProduct, { params: { page, limit }, signal }),
  cancelRefund: (refundId: string) => untilGone(marketApi.delete(apiPath`order/refunds/${refundId}`)),
  fillupTrackingDetailsBuyer: (
    refundId: string,
    shipmentTrackingNumber: string,
    shippingCompany: string,
    trackingUrl: string,
  ) =>
    marketApi.post(apiPath`shipment/refund/${refundId}`, {
      shipmentTrackingNumber,
      shippingCompany,
      trackingUrl,
    }),

  /** The requests made to the member's stores. */
  getRefundedProductsRequested: (page: number, limit: number, signal?: AbortSignal) =>
    marketApi.get(EndPoints.refundSeller, { params: { page, limit }, signal }),
  getRefundedProductsByStatusRequested: (status: string, page: number, limit: number, signal?: AbortSignal) =>
    marketApi.get(EndPoints.refundSeller, { params: { status, page, limit }, signal }),
  /** `amount` is in the token that the item was paid with. */
  postRefundOrder: (refundId: string, message: string, status: string, amount: number, count: number) =>
    marketApi.put(apiPath`order/refunds/${refundId}`, { message, status, amount, count }),
  postRefundOrderReject: (refundId: string, message: string, status: string, amount: number, count: number) =>
    marketApi.put(apiPath`order/refunds/${refundId}/reject`, { message, status, amount, count }),
  /** The returned item has arrived. */
  updatetRefundedProducts: (refundId: string) => marketApi.put(apiPath`refund-received/${refundId}`),

  /** Each list comes as `orderData`. */
  getSellerOrders: (search: string, { page, limit }: PageQuery, signal?: AbortSignal) =>
    marketApi.get(EndPoints.getSellerOrder, { params: { search, page, limit }, signal }),
  getSellerByStatus: (status: 'FULFILLED' | 'UNFULFILLED' | 'DELIVERED', signal?: AbortSignal) =>
    marketApi.get(EndPoints.getSellerOrder, { params: { status }, signal }),
  getOrdersCancelled: (signal?: AbortSignal) =>
    marketApi.get(EndPoints.getSellerOrder, { params: { cancelled: true }, signal }),
  getCustomerOrders: (customerId: string, signal?: AbortSignal) =>
    marketApi.get(apiPath`order/buyer/${customerId}`, { signal }),

  getOrderDetailsSeller: (orderId: string, signal?: AbortSignal) =>
    marketApi.get(apiPath`order/seller/${orderId}`, { signal }),
  /** Cancels these lines for the store. */
  deleteOrder: (orderId: string, body: { productOrderIds: string[] }) =>
    marketApi.delete(apiPath`order/${orderId}`, { body }),
  fillupTrackingDetailsSeller: (body: Fulfilment, kind: 'Personal' | 'Dhl') =>
    marketApi.post(kind === 'Dhl' ? EndPoints.dhlshipping : EndPoints.personalshipping, body),
};
