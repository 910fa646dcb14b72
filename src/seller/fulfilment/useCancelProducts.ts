import { Order } from '@/core/api/Order';
import { codeOf } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import type { MarketOrder, OrderedProduct } from '@/market/orders/MarketOrder';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { showAlert } from '@/platform/alert';

import { fulfilmentStrings } from './fulfilmentStrings';
import { serverWords, unitsOf } from './orderRules';

/** Cancels products for the store, and leaves the order's page once the seller has read so. */
export function useCancelProducts() {
  const { ok, error: errorTitle } = useStrings();
  const strings = usePack(fulfilmentStrings);
  const leave = useLeaveScreen();
  const refusals = new Map([
    ['ORDER_ALREADY_SHIPPED', strings.orderCancelBlockedShipped],
    ['ORDER_ALREADY_DELIVERED', strings.orderCancelBlockedDelivered],
  ]);

  return useSubmit(
    async (order: MarketOrder, chosen: readonly OrderedProduct[]) => {
      await Order.deleteOrder(order.id, { productOrderIds: unitsOf(order, chosen) });
      showAlert({
        title: strings.success,
        message: strings.orderDeleted,
        buttons: [{ text: ok, onPress: leave }],
      });
    },
    (error) =>
      showAlert({
        title: errorTitle,
        message: refusals.get(codeOf(error)) ?? serverWords(error) ?? strings.orderNotDeleted,
      }),
  );
}
