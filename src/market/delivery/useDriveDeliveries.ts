import { compact } from 'es-toolkit';

import { isVerdict } from '@/core/http/readFailure';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOrderNews } from '@/market/orders/useOrderNews';

import type { ZibboDriveBrief } from './DriveDelivery';
import { useZibboDriveEnabled } from './driveSwitch';
import { ZibboDriveApi } from './ZibboDriveApi';

const MOST_ORDERS = 100;

const NONE: Readonly<Record<string, ZibboDriveBrief>> = {};

interface ListedOrder {
  id: string;
  /** Bought from a partner's shop, which no courier serves. */
  __shopify?: unknown;
}

/** The courier deliveries among the orders of a list, by order id, with one request for all of them. */
export function useDriveDeliveries(orders: readonly ListedOrder[]) {
  const isOn = useZibboDriveEnabled();
  const ids = compact(orders.map(({ id, __shopify }) => !__shopify && id)).slice(0, MOST_ORDERS);
  const isAsked = isOn && ids.length > 0;
  const { data, status, failure, reload } = useLoad(
    isAsked ? ['drive-deliveries', ids.join(',')] : null,
    (signal) => ZibboDriveApi.deliveries(ids, signal),
  );
  // With a cancelled order its courier ends, too.
  useOrderNews(reload);
  // A list that has grown keeps its badges until the answer for all of it is there.
  const known = useLastPresent(data);
  return {
    deliveries: (isAsked && known) || NONE,
    /** Missing until it is known which of the orders have one. */
    data: isAsked && !isVerdict(failure) ? data : NONE,
    status,
    reload,
  };
}
