import { useEffect } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import type { LoadKey } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';

import { onFansChanged } from './fansCache';

/** A `useLoad` that loads again after every fans change, and after a payment that got no answer. */
export function useFansLoad<Data>(key: LoadKey, fetcher: () => Promise<Data>) {
  const load = useLoad(key, fetcher);
  const { reload } = load;
  useEffect(() => onFansChanged(() => void reload()), [reload]);
  useOnPayment(reload);
  return load;
}
