/*
 * Loads a seller's orders for the chosen store and tab, and reloads them on order news. With all
 * stores chosen, the tab picks the request; with one store, the store does and the tab only
 * filters the result.
 */
import { useState } from 'react';

import { Customer } from '@/core/api/Customer';
import { Order } from '@/core/api/Order';
import { readRecord, readRows } from '@/lib/read';
import { useGrowingList } from '@/lib/useGrowingList';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { ALL_STORES } from '@/seller/kit/storeChoices';

import { orderChanges } from './orderChanges';
import { isInTab, type OrderTab } from './orderStatus';

export const FIRST_LIMIT = 5;

/**
 * Only All passes the limit on. The other requests have no place for one, which is why just that
 * tab may grow.
 */
const LOADS: Record<OrderTab, (limit: number, signal: AbortSignal) => Promise<unknown>> = {
  All: (limit, signal) => Order.getSellerOrders('', { page: 1, limit }, signal),
  Fulfilled: (_limit, signal) => Order.getSellerByStatus('FULFILLED', signal),
  Unfulfilled: (_limit, signal) => Order.getSellerByStatus('UNFULFILLED', signal),
  Delivered: (_limit, signal) => Order.getSellerByStatus('DELIVERED', signal),
  Cancelled: (_limit, signal) => Order.getOrdersCancelled(signal),
};

/** The orders of one tab. One store's come all at once, and are narrowed to the tab here. */
export function useOrders() {
  const [tab, setTab] = useState<OrderTab>('All');
  const [storeId, setStoreId] = useState(ALL_STORES);
  const isOneStore = storeId !== ALL_STORES;

  // The key names the store or the tab, not both: switching tabs within one store keeps the same
  // list and needs no new request. With all stores, each tab has a list of its own.
  const source = useGrowingList(
    ['seller-orders', isOneStore ? storeId : tab],
    async (limit, signal) => {
      const answer = isOneStore
        ? await Customer.customersByStoreId(storeId, signal)
        : await LOADS[tab](limit, signal);
      return readRows(readRecord(answer).orderData, readMarketOrder);
    },
    { start: FIRST_LIMIT, grows: tab === 'All' && !isOneStore, changes: orderChanges },
  );
  // An order that was just shipped has left its tab.
  useOrderNews(source.reload);

  return {
    source,
    orders: isOneStore ? source.items.filter((order) => isInTab(order, tab)) : source.items,
    tab,
    setTab,
    storeId,
    setStoreId,
  };
}
