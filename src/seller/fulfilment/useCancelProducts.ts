/*
 * Turns the chosen entries of an order into unit ids, asks for their cancellation and tells the
 * outcome in an alert. The request and the later look at the order share one list of ids, so both
 * speak of the same units. Both outcome handlers go through `closeThen`, and success alone offers
 * the way off the page.
 */
import { isSubset } from 'es-toolkit';

import { Order } from '@/core/api/Order';
import { codeOf } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { MarketOrder, OrderedProduct } from '@/market/orders/MarketOrder';
import { fetchSellerOrder } from '@/market/orders/useSellerOrder';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { showAlert } from '@/platform/alert';
import { storeWords } from '@/seller/kit/storeWords';
import { formStrings } from '@/ui/screen/formStrings';

import { fulfilmentStrings } from './fulfilmentStrings';
import { unitsOf } from './orderRules';

interface Cancellation {
  order: MarketOrder;
  chosen: readonly OrderedProduct[];
  /** Closes the question before its outcome is told. */
  closeThen: (tell: () => unknown) => void;
}

/** Cancels products for the store, which pays the buyer back, and leaves the order's page once the seller knows. */
export function useCancelProducts({ order, chosen, closeThen }: Cancellation) {
  const { ok, error: errorTitle } = useStrings();
  const strings = usePack(fulfilmentStrings);
  const { maybeSent } = usePack(formStrings);
  const leave = useLeaveScreen();
  const refusals = new Map([
    ['ORDER_ALREADY_SHIPPED', strings.orderCancelBlockedShipped],
    ['ORDER_ALREADY_DELIVERED', strings.orderCancelBlockedDelivered],
  ]);

  return usePayment({
    what: ['cancel-products', order.id],
    send() {
      const productOrderIds = unitsOf(order, chosen);
      const findCancelled = async () => {
        const { productOrder = [] } = await fetchSellerOrder(order.id);
        const cancelledIds = productOrder.flatMap(({ id, isCancelled }) => (isCancelled ? id : []));
        // With a and b requested, cancelled units a, b and c give true, while a alone gives
        // undefined rather than false. An empty request is a subset of anything, so the length
        // check keeps it from passing as cancelled.
        return (productOrderIds.length > 0 && isSubset(cancelledIds, productOrderIds)) || undefined;
      };
      return answerOr(Order.deleteOrder(order.id, { productOrderIds }), findCancelled, {
        afterRefusal: true,
      });
    },
    toldAs: { done: strings.orderDeleted, refused: strings.orderNotDeleted, unknown: maybeSent },
    onDone: () =>
      closeThen(() =>
        showAlert({
          title: strings.success,
          message: strings.orderDeleted,
          buttons: [{ text: ok, onPress: leave }],
        }),
      ),
    // A known code gets its own sentence, then comes what `storeWords` makes of the error, then
    // the general text. No button leaves the page here, so the seller can look at the order again.
    onRefused: (error) =>
      closeThen(() =>
        showAlert({
          title: errorTitle,
          message: refusals.get(codeOf(error)) ?? storeWords(error) ?? strings.orderNotDeleted,
        }),
      ),
  });
}
