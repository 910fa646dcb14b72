import type { statusStrings } from '@/components/status/statusStrings';
import type { StringsOf } from '@/i18n/definePack';
import { lookUp } from '@/i18n/lookUp';
import { matcherFor } from '@/lib/matcherFor';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import type { SellerPillTone } from '@/seller/kit/SellerPill';

export const ORDER_TABS = ['All', 'Fulfilled', 'Unfulfilled', 'Delivered', 'Cancelled'] as const;

export type OrderTab = (typeof ORDER_TABS)[number];

type StatusFields = Pick<MarketOrder, 'isCancelled' | 'fulfillmentStatus' | 'trackingStatus'>;

interface StatusPill {
  label: string;
  tone: SellerPillTone;
}

const CANCELLED_COLOR = '#E90019';
const OTHER_COLOR = '#707070';
const COLORS: Record<string, string> = {
  FULFILLED: '#1E4620',
  DELIVERED: '#1E4620',
  UNFULFILLED: '#663C00',
  INTRANSIT: '#663C00',
  RETURNED: '#611A15',
  PENDING: '#919191',
};

function fulfilmentPill(order: StatusFields, strings: StringsOf<typeof statusStrings>): StatusPill {
  const { isCancelled, fulfillmentStatus, trackingStatus } = order;
  if (isCancelled) return { label: strings.CANCELLED, tone: 'red' };
  if (fulfillmentStatus === 'RETURNED') return { label: strings.RETURNED, tone: 'red' };
  const isOnItsWay = trackingStatus !== '';
  return {
    label: isOnItsWay ? strings.FULFILLED : (lookUp(strings, fulfillmentStatus) ?? fulfillmentStatus),
    tone: isOnItsWay || ['FULFILLED', 'DELIVERED'].includes(fulfillmentStatus) ? 'done' : 'open',
  };
}

function parcelPill(order: StatusFields, strings: StringsOf<typeof statusStrings>): StatusPill | undefined {
  if (!order.trackingStatus || order.fulfillmentStatus === 'RETURNED') return undefined;
  return order.trackingStatus === 'DONE'
    ? { label: strings.DELIVERED, tone: 'done' }
    : { label: strings.PENDING, tone: 'open' };
}

/** What a seller's card says of an order, and the colour that its page takes up. */
export function orderStatus(order: StatusFields, strings: StringsOf<typeof statusStrings>) {
  return {
    fulfilment: fulfilmentPill(order, strings),
    parcel: parcelPill(order, strings),
    color: order.isCancelled ? CANCELLED_COLOR : (COLORS[order.fulfillmentStatus] ?? OTHER_COLOR),
  };
}

/** Whether a tab lists the order, as the server decides it for the orders of all stores. */
export function isInTab({ isCancelled, fulfillmentStatus }: StatusFields, tab: OrderTab): boolean {
  if (tab === 'All') return true;
  return tab === 'Cancelled' ? isCancelled : !isCancelled && fulfillmentStatus === tab.toUpperCase();
}

/** How many units are still to be delivered; of a cancelled order, how many there were. */
export function itemCount({ isCancelled, items, productOrder }: MarketOrder): number | undefined {
  if (isCancelled) return items;
  return productOrder?.filter((line) => !line.isCancelled).length ?? items ?? 0;
}

/** By the buyer's name, or the tracking number as it is written. */
export function searchOrders(orders: readonly MarketOrder[], search: string) {
  const fits = matcherFor(search);
  return orders.filter(
    ({ customer, trackingNumber }) => fits(customer) || trackingNumber.includes(search.trim()),
  );
}
