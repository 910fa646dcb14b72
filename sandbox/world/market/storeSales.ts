/*
 * Decides which of a store's orders a member may see and sums them into a sales report. The same
 * role filter stands before both the order list and the report, so for a seller the revenue, order
 * count and customers cover just the orders that they handled.
 */
import { groupBy } from 'es-toolkit';

import { ago } from '../../kit/time.ts';
import { getMember } from '../members.ts';
import { incomeOf, ordersIn, salesIn } from './sales.ts';
import type { StoredOrder } from './StoredOrder.ts';
import type { Store } from './stores.ts';
import { roleIn } from './storeTeams.ts';

/** Who only sells in a store sees the orders that they handled; everybody else of the store sees all. */
const isShownTo = (memberId: number, store: Store) => (order: StoredOrder) =>
  roleIn(memberId, store) !== 'SELLER' || order.handledBy === memberId;

export const ordersShownTo = (memberId: number, store: Store) =>
  ordersIn([store.id]).filter(isShownTo(memberId, store));

export function personOf(memberId: number) {
  const { id, username, fullName, avatarUrl } = getMember(memberId);
  return { userId: id, username, name: fullName, avatar: avatarUrl };
}

/** How a store sold in the last days, and to whom each order counts. */
export function salesReport(memberId: number, store: Store, days: number) {
  const sales = salesIn([store.id])
    .filter(isShownTo(memberId, store))
    .filter(({ createdAt }) => createdAt >= ago({ days }));
  // Orders that nobody handled gather under 0. That is falsy, so their row carries figures but no
  // person.
  const bySeller = Object.values(groupBy(sales, ({ handledBy = 0 }) => handledBy));
  const byBuyer = Object.values(groupBy(sales, ({ buyerId }) => buyerId));

  // Each customer's `lastOrderAt` is the first order of their group, so it relies on `salesIn`
  // listing the newest first.
  return {
    role: roleIn(memberId, store),
    totals: { revenue: incomeOf(sales), orders: sales.length, customers: byBuyer.length },
    bySeller: bySeller
      .map((list) => ({
        ...(list[0]?.handledBy && personOf(list[0].handledBy)),
        revenue: incomeOf(list),
        orders: list.length,
      }))
      .toSorted((a, b) => b.revenue - a.revenue),
    customers: byBuyer.map((list) => ({
      ...personOf(list[0]?.buyerId ?? 0),
      spent: incomeOf(list),
      orders: list.length,
      lastOrderAt: list[0]?.createdAt,
    })),
  };
}
