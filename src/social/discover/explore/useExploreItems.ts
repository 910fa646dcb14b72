/*
 * Supplies explore items to a component. One routine serves both the load on mount and the repeat
 * when the line returns, and changes announced for posts are applied last, on the way out.
 */
import { useEffect, useState } from 'react';

import { line } from '@/lib/line';
import { useKept } from '@/lib/useChanged';
import { postChanges } from '@/social/post/postChanges';

import { getCachedExplore, loadPersistedExplore, prefetchExplore } from './exploreCache';
import type { ExploreItem } from './ExploreItem';

async function fill(show: (items: ExploreItem[]) => void) {
  const stored = await loadPersistedExplore();
  if (stored?.length) show(stored);
  const fresh = await prefetchExplore();
  if (fresh.length > 0) show(fresh);
}

/** From memory, then device storage, then the network. An empty answer never replaces a shown list. */
export function useExploreItems() {
  const [items, setItems] = useState(() => getCachedExplore() ?? []);

  const isEmpty = items.length === 0;
  useEffect(() => void fill(setItems), []);
  // Listens only while there are no items: the first ones flip `isEmpty`, and the effect's cleanup
  // ends the listening.
  useEffect(() => (isEmpty ? line.onReturn(() => void fill(setItems)) : undefined), [isEmpty]);

  return useKept(postChanges, items, ({ id }) => id);
}
