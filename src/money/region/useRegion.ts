import { useEffect } from 'react';

import { useStore } from '@/lib/useStore';

import { refreshRegion } from './refreshRegion';
import { regionStore } from './regionStore';

export function useRegion({ prompt = false } = {}) {
  useEffect(() => void refreshRegion({ prompt }), [prompt]);
  return useStore(regionStore);
}
