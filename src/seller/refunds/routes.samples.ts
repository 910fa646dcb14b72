/*
 * Gives the refund screens example parameters under the route names that `RouteParams` is extended
 * with in routes.ts, so a renamed route or a changed parameter has to be followed here.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * `RequestedRefund` takes no parameters and lists three pages instead. The request in
 * `OrderRefund` is still undecided, being 'REQUESTED' with its parcel 'PENDING'.
 */
export const samples: RouteSamples = {
  RequestedRefund: { pages: [['Requested'], ['Accepted'], ['Rejected']], member: 'sofia' },
  OrderRefund: {
    member: 'sofia',
    params: {
      data: {
        id: '703',
        orderId: '9f2c1a-77b0-4e1d',
        userId: '1',
        storeId: '1',
        refundStatus: 'REQUESTED',
        receiveStatus: 'PENDING',
        createdAt: '2025-03-05T14:07:00.000Z',
        productImage: '/files/seed/products/teapot.jpg',
        productCategory: 'Kitchen',
        productName: 'Glazed teapot',
        usd: 62.64,
        price: 62.64,
        defaultPrice: 62.64,
        currency: 'USDC',
        sizeValue: 'M',
        colorValue: 'Navy',
        refundReason: 'The product is damaged',
        ShipmentRefund: null,
      },
    },
  },
  OrderRefundDetails: {
    member: 'sofia',
    params: { selectedOrder: { id: '28520431-10b5-0115-abce-82653f8f522e', customer: 'hana' } },
  },
};
