import { matcherFor } from '@/lib/matcherFor';
import type { OrderBucket } from '@/market/orders/kit/OrderStatusView';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';

/** A row of the buyer's list: an order from a member's store, or one from an outside shop. */
export type ListedOrder = { id: string } & (
  | { market: MarketOrder; partner?: undefined }
  | { partner: PartnerOrder; market?: undefined }
);

export type OrderFilter = 'all' | OrderBucket;

interface Search {
  filter: OrderFilter;
  text: string;
  bucketOf: (order: ListedOrder) => OrderBucket;
}

const namesOf = ({ market, partner }: ListedOrder) =>
  market
    ? (market.productOrder ?? []).flatMap(({ productName, storeName }) => [productName, storeName])
    : [`${partner.title} ${partner.shopName}`];

const timeOf = ({ market, partner }: ListedOrder) =>
  Date.parse(market ? market.createdAt : partner.paidAt || partner.createdAt) || 0;

/** Newest first, unless only the stores' own orders are left: those keep the server's order. */
export function shownOrders(orders: readonly ListedOrder[], { filter, text, bucketOf }: Search) {
  const fits = matcherFor(text);
  const shown = orders.filter(
    (order) => (filter === 'all' || bucketOf(order) === filter) && fits(...namesOf(order)),
  );
  return shown.some(({ partner }) => partner) ? shown.sort((a, b) => timeOf(b) - timeOf(a)) : shown;
}
