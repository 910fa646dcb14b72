import { countBy, groupBy, uniqBy } from 'es-toolkit';

import type { StringsOf } from '@/i18n/definePack';

import { type OrderStatusView, STATUS_COLOURS } from './kit/OrderStatusView';
import type { MarketOrder, OrderLine } from './MarketOrder';
import type { ordersStrings } from './ordersStrings';

type Texts = StringsOf<typeof ordersStrings>;

const CANCELLED = ['UNFULFILLED', 'CANCELLED', 'CANCELED'];

const { yellow, red, ink, plain, muted } = STATUS_COLOURS;

export const statusCode = ({ orderStatus }: Pick<MarketOrder, 'orderStatus'>) => orderStatus.toUpperCase();

export function isCancelled(order: MarketOrder): boolean {
  const { productOrder: lines = [] } = order;
  return (
    CANCELLED.includes(statusCode(order)) ||
    order.isCancelled ||
    (lines.length > 0 && lines.every((line) => line.isCancelled))
  );
}

export function statusOf(order: MarketOrder, strings: Texts): OrderStatusView {
  if (isCancelled(order)) return { key: 'cancelled', label: strings.cancelled, icon: 'x-circle', ...plain };
  switch (statusCode(order)) {
    case 'DELIVERED':
      return { key: 'delivered', label: strings.delivered, icon: 'check-circle', ...ink };
    case 'RETURNED':
      return { key: 'delivered', label: strings.returned, icon: 'rotate-ccw', ...muted };
    case 'PENDING':
      return { key: 'active', label: strings.awaitingShipment, icon: 'clock', ...yellow };
    case 'CONFIRMED':
      return { key: 'active', label: strings.confirmed, icon: 'check', ...yellow };
    default:
      return { key: 'active', label: strings.shipped, icon: 'truck', ...red };
  }
}

export interface GroupedLine extends OrderLine {
  qty: number;
  /** How many of them are at each state of a refund. Each unit is refunded by itself. */
  refunds: Record<string, number>;
}

/** One for each product and variant, in the order of their first units. A unit that was kept stands for the cancelled. */
export function groupLines({ productOrder = [] }: Pick<MarketOrder, 'productOrder'>): GroupedLine[] {
  const groups = groupBy(productOrder, (line) =>
    [line.productId, line.variantColor, line.variantSize].join('|'),
  );
  return Object.values(groups).flatMap((units) => {
    const shown = activeLine({ productOrder: units });
    const refunds = countBy(units.filter(hasRefund), ({ refundStatus }) => refundStatus);
    return shown ? { ...shown, qty: units.length, refunds } : [];
  });
}

/** No parcel brings it. What is shipped may have a file all the same, as when its product was once an e-book. */
export const isUnshipped = ({ isDigital, shipping }: OrderLine) =>
  isDigital || ['digital', 'no'].includes(shipping.toLowerCase());

const isDigitalLine = (line: OrderLine) => line.digitalFile || isUnshipped(line);

/** How many products should come as files. A cancelled one brings none. */
export const countDigital = (lines: readonly OrderLine[]) =>
  uniqBy(
    lines.filter((line) => isDigitalLine(line) && !line.isCancelled),
    ({ productId }) => productId,
  ).length;

export const hasRefund = ({ refundStatus }: OrderLine) => !['', 'NOTREQUESTED'].includes(refundStatus);

/** Stands for the whole order where the server wants a line. The seller may have cancelled the others. */
export const activeLine = ({ productOrder = [] }: Pick<MarketOrder, 'productOrder'>): OrderLine | undefined =>
  productOrder.find((line) => !line.isCancelled) ?? productOrder[0];

/** What the buyer can still ask a refund for. Each line has a request of its own. */
export const refundableLine = (order: Pick<MarketOrder, 'productOrder'>): OrderLine | undefined =>
  order.productOrder?.find((line) => !line.isCancelled && !hasRefund(line)) ?? activeLine(order);

/** The order after the buyer has rated one of its products. */
export const withReview = (order: MarketOrder, productId: string): MarketOrder => ({
  ...order,
  productOrder: order.productOrder?.map((line) =>
    line.productId === productId ? { ...line, isReview: true } : line,
  ),
});
