import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { isUnshipped } from '@/market/orders/orderRules';

import type { RefundRequest } from './RefundRequest';
import { awaitsParcel } from './refundStatus';

/** Those that fit, or all where none does. */
function narrow<Item>(items: Item[], fits: (item: Item) => boolean) {
  const fitting = items.filter(fits);
  return fitting.length > 0 ? fitting : items;
}

/**
 * Tells whether an accepted request is for what came as a file. Only the orders tell that there is nothing to send back, and
 * nobody knows until they have.
 */
export function useFileRequests(requests: readonly RefundRequest[]) {
  const accepted = requests.filter(awaitsParcel);
  const ids = accepted.map(({ id }) => id).join();
  const { data, status } = useLoad(ids ? ['refunded-files', ids] : null, async (signal) => {
    const orders = readList(unwrapData(await Order.getAllOrders(signal)), readMarketOrder);
    return new Map(
      accepted.map(({ id, orderId, productName, refundStatus, usd }) => {
        const order = orders.find((one) => one.id === orderId);
        // A request names no product but by its title, which a printed book shares with its e-book.
        const named = order?.productOrder?.filter((line) => line.productName === productName) ?? [];
        const refunded = narrow(named, (line) => line.refundStatus === refundStatus);
        const paid = narrow(refunded, ({ price, defaultPrice }) => (price || defaultPrice) === usd);
        return [id, paid.length > 0 && paid.every(isUnshipped)];
      }),
    );
  });
  const known = useLastPresent(data);
  return (id: string) => known?.get(id) ?? (status === 'failed' ? false : undefined);
}
