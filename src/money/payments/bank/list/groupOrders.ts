import { partition } from 'es-toolkit';

import { type BankOrder, isAwaited } from '@/money/payments/bank/BankOrder';

type Heading = 'btoPendingTitle' | 'btoRecentTitle';

/** A row of the list: an order, or the text key of a group's heading. */
export type OrderListRow = BankOrder | Heading;

const under = (heading: Heading, orders: BankOrder[]) => (orders.length > 0 ? [heading, ...orders] : []);

export function groupOrders(orders: readonly BankOrder[]): OrderListRow[] {
  const [waiting, recent] = partition(orders, isAwaited);
  return [...under('btoPendingTitle', waiting), ...under('btoRecentTitle', recent)];
}
