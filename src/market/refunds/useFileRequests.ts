import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { isDigitalLine } from '@/market/orders/orderRules';

import type { RefundRequest } from './RefundRequest';
import { awaitsParcel } from './refundStatus';

/** The ids of the accepted requests for what came as a file. Only the orders tell that there is nothing to send back. */
export function useFileRequests(requests: readonly RefundRequest[]): string[] {
  const accepted = requests.filter(awaitsParcel);
  const ids = accepted.map(({ id }) => id).join();
  const { data = [] } = useLoad(ids ? ['refunded-files', ids] : null, async (signal) => {
    const orders = readList(unwrapData(await Order.getAllOrders(signal)), readMarketOrder);
    const files = orders.flatMap(({ id, productOrder = [] }) =>
      productOrder.filter(isDigitalLine).map(({ productName }) => id + productName),
    );
    return accepted
      .filter(({ orderId, productName }) => files.includes(orderId + productName))
      .map(({ id }) => id);
  });
  return data;
}
