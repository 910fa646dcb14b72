import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const salesTexts = definePack(
  {
    en: {
      title: 'Sales',
      ownOrders: 'Showing the orders you handled.',
      revenue: 'Revenue',
      orders: 'Orders',
      customers: 'Customers',
      team: 'Team',
      counting: 'An order counts for whoever handles it first (status update or shipping label).',
      noOrdersInPeriod: 'No orders in this period.',
      oneOrder: '1 order',
      orderCount: '{n} orders',
      noCustomers: 'No customers in this period.',
      noSalesAccess: "You don't have access to this store's sales.",
      message: 'Message customer',
      ordersHere: 'Orders in this store',
      noOrders: 'No orders.',
      pieces: '{n} pcs',
      cancelled: 'CANCELLED',
      chatUnavailable: 'Chat unavailable',
      noUsername: 'This customer has no username yet.',
      chatFailed: "We couldn't open a chat with this customer. Try again later.",
    },
  },
  { limited: true },
);
