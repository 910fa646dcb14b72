import { Product } from '@/core/api/Product';
import { getStrings } from '@/i18n/useStrings';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { fetchStore } from './fetchStore';
import type { StoreRecord } from './StoreRecord';

const storeChanges = createRecordChanges<StoreRecord>();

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

  const follow = useSubmit(
    ({ id, isFollowed, numberOfFollower }: StoreRecord) =>
      storeChanges.attempt(
        id,
        {
          isFollowed: !isFollowed,
          numberOfFollower: Math.max(0, numberOfFollower + (isFollowed ? -1 : 1)),
        },
        () => Product.updateFollowStore(id),
      ),
    () => toast.show(getStrings().somethingWentWrong),
  );

  return { source, toggleFollow: follow.submit };
}
