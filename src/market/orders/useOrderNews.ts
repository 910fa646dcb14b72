import { useEffect, useEffectEvent } from 'react';

import { onForegroundPush } from '@/core/push/foregroundPushes';
import { useMissedPushes } from '@/core/useMissedPushes';
import { inQuiet } from '@/lib/inQuiet';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

/** News of orders, refunds and couriers, for buyers and sellers. */
const ORDER_PUSHES = new Set<string | undefined>(['3', '4', '6', '7', 'ZIBBO']);

/**
 * Runs when the other side, or a courier, has moved on with the order, or with any when none is named. Also on each
 * return to the screen or to the app, which hears of nothing while it is away, and when the line is back.
 */
export function useOrderNews(reload: () => unknown, orderId?: string) {
  const hear = useEffectEvent((about = '') => {
    if (!orderId || !about || about === orderId) inQuiet(reload);
  });
  useOnReturn(useIsWatched(), reload);
  useMissedPushes(reload);
  useEffect(
    () =>
      onForegroundPush((push) => {
        if (ORDER_PUSHES.has(push.type?.toUpperCase())) hear(push.orderId);
      }),
    [],
  );
}
