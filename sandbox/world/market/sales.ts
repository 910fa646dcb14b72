import { groupBy, sumBy } from 'es-toolkit';

import { getMember } from '../members.ts';
import { toCents } from '../purchases.ts';
import { incomeFrom, orders, stateOf } from './orders.ts';
import type { StoredOrder } from './StoredOrder.ts';

/** Money that the store kept: nothing cancelled, nothing sent back. */
const isSale = (order: StoredOrder) => !['CANCELLED', 'RETURNED'].includes(stateOf(order));

/** The orders of these stores, newest first. */
export const ordersIn = (storeIds: readonly number[]) =>
  orders().filter(({ storeId }) => storeIds.includes(storeId));

export const salesIn = (storeIds: readonly number[]) => ordersIn(storeIds).filter(isSale);

/** In dollars. */
export const incomeOf = (list: readonly StoredOrder[]) => toCents(sumBy(list, incomeFrom));

/** Who ordered in these stores, whoever did last first, with all their orders there and what they spent. */
export function customersIn(storeIds: readonly number[]) {
  return Object.values(groupBy(ordersIn(storeIds), ({ buyerId }) => buyerId)).map((placed) => {
    const { id, username, avatarUrl } = getMember(placed[0]?.buyerId ?? 0);
    return {
      id,
      customerId: id,
      userName: username,
      realUserName: username,
      avatarUrl,
      orders: placed.length,
      price: incomeOf(placed.filter(isSale)),
      customerSince: placed.at(-1)?.createdAt ?? '',
    };
  });
}
