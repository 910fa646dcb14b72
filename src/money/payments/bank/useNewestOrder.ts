import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import type { BankOrder } from './BankOrder';
import { BankOrders } from './BankOrders';

/**
 * The order with this payment reference as it stands by now: the money may arrive while its details are open, or the
 * member pay it in the bank's app. Loads nothing without a reference.
 */
export function useNewestOrder(causale: string | undefined): BankOrder | undefined {
  const newest = useLoad(causale ? ['bank order', causale] : null, async () =>
    (await BankOrders.mine()).orders.find((order) => order.causale === causale),
  );
  useOnReturn(useIsWatched(), newest.reload);
  return newest.data;
}
