/*
 * Loads a store for its page, offers the follow toggle, and keeps the phone's list of followed
 * stores in step.
 */
import { useEffect, useEffectEvent } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { toast } from '@/ui/toast';

import { fetchStore } from './fetchStore';
import { noteFollowed } from './followedStores';
import { storeChanges, useFollowStore } from './useFollowStore';

/** The follow button answers at once, and goes back when the server's toggle fails. */
export function useStorePage(storeId: string) {
  const source = useLoad([storeId], () => fetchStore(storeId), storeChanges);
  const { data: store, isBehind } = source;
  // Speaks only when `isBehind` turns true, not when it clears.
  useOnChange(isBehind, () => isBehind && toast.show("Couldn't load this store. Please retry."));

  const remember = useEffectEvent(() => store && noteFollowed(store));
  // Runs again only for another store or a changed follow state, so a plain refresh writes nothing
  // to storage.
  useEffect(() => void remember(), [store?.id, store?.isFollowed]);

  const follow = useFollowStore();

  return { source, toggleFollow: follow.submit };
}
