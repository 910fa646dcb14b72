/*
 * Lists a seller's orders in one of two ways. With a store id it gives all orders of that store
 * joined with their buyers' customer data; without one it searches the stores that grant the
 * 'orders' right, by status and up to a limit.
 */
import type { Fields } from '../../kit/fields.ts';
import { market } from '../../kit/routes.ts';
import { stateOf } from '../../world/market/orders.ts';
import { orderForSeller } from '../../world/market/orderViews.ts';
import { customersIn, ordersIn } from '../../world/market/sales.ts';
import type { StoredOrder } from '../../world/market/StoredOrder.ts';
import { storesWith, storeWith } from '../../world/market/storeTeams.ts';

/**
 * The query's words on the left, the states that stateOf returns on the right.
 */
const STATUSES = { UNFULFILLED: 'PAID', FULFILLED: 'SHIPPED', DELIVERED: 'DELIVERED' } as const;

function isAskedFor(order: StoredOrder, query: Fields): boolean {
  const state = stateOf(order);
  const status = query.optional.oneOf('status', ['UNFULFILLED', 'FULFILLED', 'DELIVERED']);
  // This flag outranks the status: when both are given, the status has no effect.
  if (query.optional.flag('cancelled')) return state === 'CANCELLED';
  return !status || state === STATUSES[status];
}

/** One store's orders, each with what the store's customer list needs of its buyer. */
function ordersOfStore(storeId: number) {
  const customers = new Map(customersIn([storeId]).map((customer) => [customer.id, customer]));
  // The order's fields are spread last and win over customer fields of the same name. A buyer
  // missing from the map adds nothing.
  return ordersIn([storeId]).map((order) => ({
    ...customers.get(order.buyerId),
    ...orderForSeller(order),
  }));
}

market.get('order/seller', ({ me, query }) => {
  const storeId = query.optional.number('storeId');
  // This branch ignores the status, the flag and the limit. An id of 0 counts as none.
  if (storeId) return { orderData: ordersOfStore(storeWith(me.id, storeId, 'orders').id) };

  const storeIds = storesWith(me.id, 'orders').map(({ id }) => id);
  const found = ordersIn(storeIds).filter((order) => isAskedFor(order, query));
  // Without a limit the slice ends at undefined and keeps all orders.
  return { orderData: found.slice(0, query.optional.number('limit')).map(orderForSeller) };
});
