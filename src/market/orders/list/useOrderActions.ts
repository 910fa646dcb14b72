/*
 * Runs what a buyer can do with a marketplace order. The work goes through `act`, which lets one
 * action at a time run for an order and answers a failure with a toast and a reload. Confirming
 * and cancelling also pass through `doneOr`, which looks at the order again before an error counts
 * as a failure.
 */
import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';

import { Order } from '@/core/api/Order';
import { serverWords } from '@/core/http/serverWords';
import { askNativeReviewAfterPositiveMoment } from '@/core/rating/appRating';
import { usePack } from '@/i18n/usePack';
import { cartArrivals, getCartItems } from '@/market/catalogue/cartEntries';
import { findMyOrder } from '@/market/orders/findMyOrder';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { activeLine, isCancelled, statusCode } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import type { PendingReview } from '@/market/orders/review/StoreReviews';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { whileOrderBusy } from './busyOrders';
import { buyAgain, compareWithCart } from './buyAgain';
import { useContactSeller } from './useContactSeller';

const RATING_DELAY_MS = 1500;

/** After a failure the order tells: the answer may have been lost, or the member's other phone was quicker. */
async function doneOr(orderId: string, sending: Promise<unknown>, isDone: (now: MarketOrder) => boolean) {
  try {
    await sending;
  } catch (error) {
    // If this lookup fails too, `now` is undefined and the first error is thrown, not the one from
    // the lookup.
    const now = await findMyOrder(orderId).catch(noop);
    if (!now || !isDone(now)) throw error;
  }
}

interface Options {
  reload: () => Promise<unknown>;
  /** The order has arrived from a store that can be rated. Not called once the buyer has left the screen. */
  onReceived: (store: PendingReview) => void;
}

/** What a buyer does with an order. */
export function useOrderActions({ reload, onReceived }: Options) {
  const strings = usePack(ordersStrings);
  const contactSeller = useContactSeller();
  const navigation = useNavigation();

  /** A refusal says why; what else goes wrong says `otherwise`, and may have been done all the same. */
  const act = (order: MarketOrder, work: () => Promise<unknown>, otherwise = strings.failed) =>
    void whileOrderBusy(order.id, () =>
      work().catch((error: unknown) => {
        toast.show(serverWords(error) ?? otherwise);
        // Returned, so that the order stays busy until the reload has settled.
        return reload();
      }),
    );

  return {
    contactSeller: (order: MarketOrder) => act(order, () => contactSeller(activeLine(order))),

    confirmReceipt(order: MarketOrder) {
      const line = activeLine(order);
      if (!line) return;
      act(order, async () => {
        // If the request fails but the order now reads `DELIVERED`, it goes on as a success.
        await doneOr(order.id, Order.receivedOrder(line.id), (now) => statusCode(now) === 'DELIVERED');
        toast.show(strings.markedReceived);
        const { id: storeId, name: storeName = '' } = line.store ?? {};
        // Without a store id there is nothing to rate, so the app's own rating is asked for after
        // the delay, even if the buyer has left the screen.
        if (!storeId) setTimeout(() => void askNativeReviewAfterPositiveMoment(), RATING_DELAY_MS);
        else if (navigation.isFocused()) onReceived({ storeId, storeName, orderId: order.id });
        await reload();
      });
    },

    cancel: (order: MarketOrder) =>
      act(
        order,
        async () => {
          await doneOr(order.id, Order.cancelOrder({ orderId: order.id }), isCancelled);
          toast.show(strings.orderCancelled);
          // Awaited within the action, so the buttons stay disabled until the list has been loaded
          // again.
          await reload();
        },
        strings.cancelFailed,
      ),

    buyAgain: (order: MarketOrder) =>
      act(order, async () => {
        await cartArrivals.track(buyAgain(order));
        void getCartItems();
        // A buyer who has moved on to another screen is not pulled to the cart.
        if (navigation.isFocused()) navigate(screens.yourcart);
        // The comparison only serves the hint: if it fails, nothing is said. With 3 ordered and 2
        // held, the line counts as missing and the toast shows.
        const cart = await compareWithCart(order).catch(noop);
        if (cart?.missing.length) toast.show(strings.notAllAdded);
      }),
  };
}
