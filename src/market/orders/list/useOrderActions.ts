import { Order } from '@/core/api/Order';
import { readFailure } from '@/core/http/readFailure';
import { askNativeReviewAfterPositiveMoment } from '@/core/rating/appRating';
import { usePack } from '@/i18n/usePack';
import { getCartItems } from '@/market/catalogue/cartEntries';
import type { MarketOrder } from '@/market/orders/MarketOrder';
import { activeLine } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import type { PendingReview } from '@/market/orders/review/StoreReviews';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { whileOrderBusy } from './busyOrders';
import { useContactSeller } from './useContactSeller';

const RATING_DELAY_MS = 1500;

interface Options {
  reload: () => Promise<unknown>;
  rateStore: (store: PendingReview) => void;
}

/** What a buyer does with an order. */
export function useOrderActions({ reload, rateStore }: Options) {
  const strings = usePack(ordersStrings);
  const contactSeller = useContactSeller();

  /** A refusal says why; what else goes wrong says `otherwise`. */
  const act = (order: MarketOrder, work: () => Promise<unknown>, otherwise = strings.failed) =>
    void whileOrderBusy(order.id, () =>
      work().catch((error: unknown) => toast.show(readFailure(error).serverMessage ?? otherwise)),
    );

  return {
    contactSeller: (order: MarketOrder) => act(order, () => contactSeller(activeLine(order))),

    confirmReceipt(order: MarketOrder) {
      const line = activeLine(order);
      if (!line) return;
      act(order, async () => {
        await Order.receivedOrder(line.id);
        toast.show(strings.markedReceived);
        if (line.store?.id)
          rateStore({ storeId: line.store.id, storeName: line.store.name, orderId: order.id });
        else setTimeout(() => void askNativeReviewAfterPositiveMoment(), RATING_DELAY_MS);
        await reload();
      });
    },

    cancel: (order: MarketOrder) =>
      act(
        order,
        async () => {
          await Order.cancelOrder({ orderId: order.id });
          toast.show(strings.orderCancelled);
          await reload();
        },
        strings.cancelFailed,
      ),

    buyAgain: (order: MarketOrder) =>
      act(order, async () => {
        await Order.repurchase(order.id);
        void getCartItems();
        navigate(screens.yourcart);
      }),
  };
}
