/*
 * Gives a component the shared rates and renders it again when they change; mounting and each
 * return to the foreground ask for fresh ones.
 */
import { useEffect } from 'react';

import { useStore } from '@/lib/useStore';
import { appState } from '@/platform/appState';

import { getRates, ratesStore } from './getRates';

/** Null until the first load has ended. */
export function useRates() {
  useEffect(() => {
    void getRates();
    return appState.subscribe((status) => void (status === 'active' && getRates()));
  }, []);
  return useStore(ratesStore, ({ rates }) => rates);
}
