import { isRefusal } from '@/core/http/readFailure';
import { useLoad } from '@/lib/useLoad';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { useOrderNews } from '@/market/orders/useOrderNews';

import { fetchRequestsAt } from './findRequest';

/**
 * What the seller has paid back of a delivered order, one for each unit: the order itself doesn't tell. Undefined until that
 * is known. Whoever may not read the requests is shown the order as it was.
 */
export function usePaidBack({ id, orderStatus }: MarketOrder) {
  const isDelivered = orderStatus.toUpperCase() === 'DELIVERED';
  const { data, failure, reload } = useLoad(isDelivered ? ['paid-back', id] : null, async (signal) => {
    const accepted = await fetchRequestsAt('ACCEPTED', signal);
    return accepted.filter(({ orderId, receiveStatus }) => orderId === id && receiveStatus === 'COMPLETED');
  });
  useOrderNews(() => isDelivered && reload(), id);
  return data ?? (isDelivered && !isRefusal(failure) ? undefined : []);
}
