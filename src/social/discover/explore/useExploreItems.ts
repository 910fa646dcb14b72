import { useEffect, useState } from 'react';

import { useKept } from '@/lib/useChanged';
import { postChanges } from '@/social/post/postChanges';

import { getCachedExplore, loadPersistedExplore, prefetchExplore } from './exploreCache';

/** From memory, then device storage, then the network. An empty answer never replaces a shown list. */
export function useExploreItems() {
  const [items, setItems] = useState(() => getCachedExplore() ?? []);

  useEffect(() => {
    async function fill() {
      const stored = await loadPersistedExplore();
      if (stored?.length) setItems(stored);
      const fresh = await prefetchExplore();
      if (fresh.length > 0) setItems(fresh);
    }
    void fill();
  }, []);

  return useKept(postChanges, items, ({ id }) => id);
}
