import { useEffect, useEffectEvent, useRef } from 'react';

import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { FlashListRef } from '@/platform/FlashList';

import type { ListedOrder } from './ListedOrder';

/** Shows the order that a notification is about, once it has loaded: a store's order in the list, the other in its sheet. */
export function useNamedOrder(
  orders: readonly ListedOrder[],
  shown: readonly ListedOrder[],
  open: (listedId: string) => void,
) {
  const { orderId, shopifyOrderId } = useRouteParams(screens.myOrder);
  const list = useRef<FlashListRef<ListedOrder>>(null);
  const named = orders.find(({ id, partner }) => (partner ? partner.id === shopifyOrderId : id === orderId));

  const show = useEffectEvent(() => {
    if (named?.partner) return open(named.id);
    const index = shown.findIndex(({ id }) => id === named?.id);
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: true });
  });

  useEffect(() => show(), [named?.id]);

  return list;
}
