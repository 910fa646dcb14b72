import { useEffect, useEffectEvent } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';

/** News of orders, refunds and couriers, for buyers and sellers. */
const ORDER_PUSHES = new Set<string | undefined>(['3', '4', 'ZIBBO']);

/** Runs when the other side, or a courier, has moved on with the order, or with any when none is named. */
export function useOrderNews(reload: () => unknown, orderId?: string) {
  const hear = useEffectEvent((about = '') => {
    if (!orderId || !about || about === orderId) reload();
  });
  useEffect(
    () =>
      onForegroundPush((push) => {
        if (ORDER_PUSHES.has(push.type?.toUpperCase())) hear(push.orderId);
      }),
    [],
  );
}
