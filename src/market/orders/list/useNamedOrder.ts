import { useEffect, useEffectEvent, useRef } from 'react';

import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { FlashListRef } from '@/platform/FlashList';

import type { ListedOrder } from './ListedOrder';

/** Shows the order that a notification is about, once it has loaded: a store's order in the list, the other in its sheet. */
export function useNamedOrder(items: readonly ListedOrder[], open: (order: PartnerOrder) => void) {
  const { orderId, shopifyOrderId } = useRouteParams(screens.myOrder);
  const list = useRef<FlashListRef<ListedOrder>>(null);
  const hasLoaded = items.length > 0;

  const show = useEffectEvent(() => {
    const partner = items.find((item) => item.partner?.id === shopifyOrderId)?.partner;
    if (partner) open(partner);
    const index = items.findIndex((item) => item.id === orderId);
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: true });
  });

  useEffect(() => {
    if (hasLoaded) show();
  }, [hasLoaded, orderId, shopifyOrderId]);

  return list;
}
