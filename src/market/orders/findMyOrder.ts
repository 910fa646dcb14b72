import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';

import { readMarketOrder } from './MarketOrder';

/** How an order of the buyer stands by now, after an answer was lost. */
export async function findMyOrder(orderId: string) {
  return readList(unwrapData(await Order.getAllOrders()), readMarketOrder).find(({ id }) => id === orderId);
}
