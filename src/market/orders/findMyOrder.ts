import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';

import { readMarketOrder } from './MarketOrder';

/** How an order of the buyer stands by now, after an answer was lost. Nothing where that can't be read either. */
export async function findMyOrder(orderId: string) {
  const answer = await Order.getAllOrders().catch(() => undefined);
  return readList(unwrapData(answer), readMarketOrder).find(({ id }) => id === orderId);
}
