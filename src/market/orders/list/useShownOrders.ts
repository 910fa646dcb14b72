/*
 * Keeps the filter and search text of an order list as state and derives the visible items from
 * them on every render, so no filtered copy can go stale.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { statusOf } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { shopifyStatusOf } from '@/market/partner/orders/partnerOrderRules';
import { partnerOrderStrings } from '@/market/partner/orders/partnerOrderStrings';

import { type ListedOrder, type OrderFilter, shownOrders } from './ListedOrder';

export function useShownOrders(orders: ListedOrder[]) {
  const strings = usePack(ordersStrings);
  const partnerStrings = usePack(partnerOrderStrings);
  const [filter, onFilter] = useState<OrderFilter>('all');
  const [text, onText] = useState('');

  const items = shownOrders(orders, {
    filter,
    text,
    // An entry without a market order gets its bucket from the partner rules.
    bucketOf: ({ market, partner }) =>
      (market ? statusOf(market, strings) : shopifyStatusOf(partner, partnerStrings)).key,
  });

  // Either one alone could still hide orders.
  function showAll() {
    onFilter('all');
    onText('');
  }

  return { items, search: { filter, onFilter, text, onText }, showAll };
}
