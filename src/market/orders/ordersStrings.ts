import { definePack } from '@/i18n/definePack';

/** English in every language, like the thanks after a checkout. */
export const ordersStrings = definePack(
  {
    en: {
      eyebrow: 'Zibbo · Purchases',
      title: 'My orders',
      search: 'Search products or stores',
      empty: 'No orders yet',
      emptyHint: 'What you buy on Zibbo shows up here.',
      noMatch: 'Nothing matches',
      noMatchHint: 'Try another filter or another word.',
      shop: 'Start shopping',

      all: 'All',
      inProgress: 'In progress',
      delivered: 'Delivered',
      cancelled: 'Cancelled',
      returned: 'Returned',
      awaitingShipment: 'Awaiting shipment',
      confirmed: 'Confirmed',
      shipped: 'Shipped',

      store: 'Store',
      qty: 'QTY {n}',
      size: 'SIZE {size}',
      refundState: 'REFUND {status}',
      rate: '★ Rate',
      total: 'TOTAL',
      contactSeller: 'Contact seller',

      markedReceived: 'Marked as received',
      orderCancelled: 'Order cancelled. The amount goes back to your wallet.',
      cancelFailed: "Couldn't cancel the order.",
      chatFailed: "Couldn't open the chat with the seller.",
      notAllAdded: 'Not everything is still available. Your cart holds what is.',
      failed: 'Something went wrong. Try again.',

      cancelEyebrow: 'Zibbo · Order',
      cancelTitle: 'Cancel this order?',
      cancelText: 'The seller is told, and {amount} goes back to your wallet.',
      keepOrder: 'Keep it',

      reviewsWaiting: 'How were these sellers?',

      tracking: 'Tracking',
      trackingNumber: 'TRACKING NUMBER',
      courier: 'Courier',
      followParcel: 'Follow the parcel',
      noTracking: 'There is no tracking yet.',
    },
  },
  { limited: true },
);
