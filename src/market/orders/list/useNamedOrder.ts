import { useRef } from 'react';

import { screens } from '@/navigation/screens';
import { useOnOpening } from '@/navigation/useOnOpening';
import { useRouteParams } from '@/navigation/useRouteParams';
import type { FlashListRef } from '@/platform/FlashList';

import type { ListedOrder } from './ListedOrder';

interface Ways {
  /** Opens an order from an outside shop. */
  open: (listedId: string) => void;
  /** Lets go of the filter and the search. */
  showAll: () => void;
}

/** Shows the order that a notification is about, once it has loaded: a store's order in the list, the other in its sheet. */
export function useNamedOrder(
  orders: readonly ListedOrder[],
  shown: readonly ListedOrder[],
  { open, showAll }: Ways,
) {
  const opening = useRouteParams(screens.myOrder);
  const { orderId, shopifyOrderId } = opening;
  const list = useRef<FlashListRef<ListedOrder>>(null);
  const named = orders.find(({ id, partner }) => (partner ? partner.id === shopifyOrderId : id === orderId));
  const index = shown.findIndex(({ id, market }) => market && id === named?.id);

  useOnOpening(opening, named, ({ id, partner }) => {
    if (partner) open(id);
    else if (index < 0) showAll();
  });
  useOnOpening(opening, index >= 0, () => void list.current?.scrollToIndex({ index, animated: true }));

  return list;
}
