/*
 * Sample parameters for the refund routes, built from one order line that serves both as the
 * chosen product and as the order's content.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const line = {
  id: '482601',
  productId: '509',
  productName: 'Terracotta vase',
  productImage: '/files/seed/products/vase.jpg',
  storeName: 'Terra Ceramics',
  store: { id: '1', name: 'Terra Ceramics', description: '', images: [] },
  userId: '3',
  variantColor: '',
  variantSize: '',
  refundStatus: 'NOTREQUESTED',
  isReview: false,
  isCancelled: false,
  isDigital: false,
  digitalFile: false,
  shipping: 'Yes',
  price: 0,
  defaultPrice: 51.84,
  discount: 0,
  currency: 'USDC',
};

const order = { createdAt: '2025-03-05T14:07:00.000Z', productOrder: [line] };

/**
 * The second key ends in a zero-width space, which is part of the route's name.
 */
export const samples: RouteSamples = {
  Refund: { params: { productData: line, mainData: order } },
  'RefundConfirm\u200B': { params: { mainData: order } },
  refundedProducts: {},
};
