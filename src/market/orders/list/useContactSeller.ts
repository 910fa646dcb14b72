/*
 * Gives back a function that opens a chat with the store of an order line and turns a dead end
 * into a toast.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import type { OrderLine } from '@/market/orders/MarketOrder';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { openStoreChat, tellChatFailure } from '@/market/store/openStoreChat';
import { toast } from '@/ui/toast';

/** Opens the chat with the store that sold this line, or says why there is none. */
export function useContactSeller() {
  const { chatFailed } = usePack(ordersStrings);
  const { storeNoChat, storeOwnChat } = useStrings();
  const myId = useCurrentUser()?.id ?? '';

  return async (line: OrderLine | undefined) => {
    const { store, userId = '' } = line ?? {};
    // A missing line ends here too, as it has no store.
    if (!store?.id || !/^\d+$/.test(userId)) return toast.show(storeNoChat);
    if (sameId(userId, myId)) return toast.show(storeOwnChat);
    // The failure is caught here, so the caller sees a finished action and adds no toast of its
    // own.
    await openStoreChat({ ...store, avatar: store.images[0]?.url, userId }, myId).catch((error: unknown) =>
      tellChatFailure(error, chatFailed),
    );
  };
}
