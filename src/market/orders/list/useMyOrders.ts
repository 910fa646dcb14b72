/*
 * Loads marketplace and Shopify orders as one list, along with the stores still to be rated. Both
 * sources are asked at once and joined into a single page.
 */
import { Order } from '@/core/api/Order';
import { useOnPayment } from '@/core/payment/useOnPayment';
import type { Page } from '@/lib/createPager';
import { readList, unwrapData } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { StoreReviews } from '@/market/orders/review/StoreReviews';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { loadShopifyOrdersForList } from '@/market/partner/orders/partnerOrderRules';

import type { ListedOrder } from './ListedOrder';

async function fetchMyOrders(signal: AbortSignal): Promise<Page<ListedOrder>> {
  let missed: unknown;
  // A rejected `getAllOrders` fails the whole page, while a Shopify error reported to the callback
  // is kept in `missed` and travels with the orders.
  const [answer, partnerOrders] = await Promise.all([
    Order.getAllOrders(signal),
    loadShopifyOrdersForList(signal, (error) => void (missed = error)),
  ]);
  // The prefix keeps ids apart: partner order 12 becomes `partner 12` and cannot clash with
  // marketplace order 12.
  const items = [
    ...readList(unwrapData(answer), readMarketOrder).map((market) => ({ id: market.id, market })),
    ...partnerOrders.map((partner) => ({ id: `partner ${partner.id}`, partner })),
  ];
  return { items, hasMore: false, missed };
}

/** Loaded again whenever the buyer comes back to the list, or the store or a courier moves on with an order. */
export function useMyOrders() {
  const orders = usePagedList(['my-orders'], (_page, { signal }) => fetchMyOrders(signal));
  const pendingReviews = useLoad(['pending-store-reviews'], StoreReviews.pending);
  const reload = () => Promise.all([orders.reload(), pendingReviews.reload()]);
  // A payment reloads the orders alone; order news reloads the pending reviews as well.
  useOnPayment(orders.reload);
  useOrderNews(reload);

  return { orders, pendingReviews: pendingReviews.data ?? [], reload };
}
