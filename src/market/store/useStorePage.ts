import { useLoad } from '@/lib/useLoad';
import { toast } from '@/ui/toast';

import { fetchStore } from './fetchStore';
import { storeChanges, useFollowStore } from './useFollowStore';

/** The follow button answers at once, and goes back when the server's toggle fails. */
export function useStorePage(storeId: string) {
  const source = useLoad(
    [storeId],
    async function getInitStoreById(signal) {
      try {
        return await fetchStore(storeId);
      } catch (error) {
        if (!signal.aborted) toast.show("Couldn't load this store. Please retry.");
        throw error;
      }
    },
    storeChanges,
  );

  const follow = useFollowStore();

  return { source, toggleFollow: follow.submit };
}
