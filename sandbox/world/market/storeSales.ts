import { groupBy, sumBy } from 'es-toolkit';

import { ago } from '../../kit/time.ts';
import { getMember } from '../members.ts';
import { orders, stateOf, totalOf } from './orders.ts';
import type { StoredOrder } from './StoredOrder.ts';
import type { Store } from './stores.ts';
import { roleIn, type StoreRole } from './storeTeams.ts';

/** What the member may see of a store's orders: who only sells in it sees those that they handled. */
export const ordersOfStore = (memberId: number, store: Store) =>
  orders().filter(
    (order) =>
      order.storeId === store.id && (roleIn(memberId, store) !== 'SELLER' || order.handledBy === memberId),
  );

/** Cancelled and returned orders brought nothing in. */
export const isSale = (order: StoredOrder) => !['CANCELLED', 'RETURNED'].includes(stateOf(order));

export const revenueOf = (list: StoredOrder[]) => sumBy(list.filter(isSale), totalOf);

export function personOf(memberId: number) {
  const { id, username, fullName, avatarUrl } = getMember(memberId);
  return { userId: id, username, name: fullName, avatar: avatarUrl };
}

const byAmount = (a: { revenue: number }, b: { revenue: number }) => b.revenue - a.revenue;

/** How a store sold in the last days, and to whom each order counts. */
export function salesReport(memberId: number, store: Store, days: number) {
  const sales = ordersOfStore(memberId, store).filter(
    (order) => order.createdAt >= ago({ days }) && isSale(order),
  );
  const bySeller = groupBy(sales, ({ handledBy = 0 }) => handledBy);
  const byBuyer = groupBy(sales, ({ buyerId }) => buyerId);

  return {
    role: roleIn(memberId, store) as StoreRole,
    totals: { revenue: revenueOf(sales), orders: sales.length, customers: Object.keys(byBuyer).length },
    bySeller: Object.entries(bySeller)
      .map(([id, list]) => ({
        ...(Number(id) ? personOf(Number(id)) : {}),
        revenue: revenueOf(list),
        orders: list.length,
      }))
      .toSorted(byAmount),
    customers: Object.entries(byBuyer).map(([id, list]) => ({
      ...personOf(Number(id)),
      spent: revenueOf(list),
      orders: list.length,
      lastOrderAt: list[0]?.createdAt,
    })),
  };
}
