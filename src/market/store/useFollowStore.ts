import { Product } from '@/core/api/Product';
import { getStrings } from '@/i18n/useStrings';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import type { StoreRecord } from './StoreRecord';

export const storeChanges = createRecordChanges<StoreRecord>();

/** Shows at once, and goes back when the server's toggle fails. */
export const useFollowStore = (failure?: string) =>
  useSubmit(
    ({ id, isFollowed, numberOfFollower }: StoreRecord) =>
      storeChanges.attempt(
        id,
        {
          isFollowed: !isFollowed,
          numberOfFollower: Math.max(0, numberOfFollower + (isFollowed ? -1 : 1)),
        },
        () => Product.updateFollowStore(id),
      ),
    () => toast.show(failure ?? getStrings().somethingWentWrong),
  );
