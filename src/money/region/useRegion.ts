/*
 * Gives a component the shared region, and refreshes a stale one on mount or when `prompt`
 * changes.
 */
import { useEffect } from 'react';

import { useStore } from '@/lib/useStore';

import { refreshStaleRegion } from './refreshRegion';
import { regionStore } from './regionStore';

export function useRegion({ prompt = false } = {}) {
  useEffect(() => void refreshStaleRegion(prompt), [prompt]);
  return useStore(regionStore);
}
