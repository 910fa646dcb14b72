import { useEffect } from 'react';

import { useStore } from '@/lib/useStore';

import { getRates, ratesStore } from './getRates';

/** Null until the first load has ended. */
export function useRates() {
  useEffect(() => void getRates(), []);
  return useStore(ratesStore, ({ rates }) => rates);
}
