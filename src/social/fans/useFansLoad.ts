import { createContext, use, useEffect } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import type { LoadKey } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';

import { onFansChanged } from './fansCache';

/** Off in a tab that stays mounted while another one shows. */
export const IsShownTab = createContext(true);

/**
 * A `useLoad` that loads again after every fans change, after a payment that got no answer, and for whoever comes back:
 * meanwhile a period may have ended, a price have been raised, or another phone have ended a renewal.
 */
export function useFansLoad<Data>(key: LoadKey, fetcher: () => Promise<Data>) {
  const load = useLoad(key, fetcher);
  const { reload } = load;
  useEffect(() => onFansChanged(() => void reload()), [reload]);
  useOnPayment(reload);
  const isShownTab = use(IsShownTab);
  useOnReturn(useIsWatched() && isShownTab, reload);
  return load;
}
