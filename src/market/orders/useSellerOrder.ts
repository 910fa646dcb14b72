import { Order } from '@/core/api/Order';
import { useLoad } from '@/lib/useLoad';

import { readMarketOrder } from './MarketOrder';

/** The full record, for those who work in the order's store. */
export async function fetchSellerOrder(id: string, signal?: AbortSignal) {
  const order = readMarketOrder(await Order.getOrderDetailsSeller(id, signal));
  if (!order) throw new Error('the answer holds no order');
  return order;
}

export const useSellerOrder = (id: string) =>
  useLoad(['seller-order', id], (signal) => fetchSellerOrder(id, signal));
