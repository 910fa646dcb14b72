/*
 * Follows and unfollows a store, showing the result before the server has answered. `storeChanges`
 * holds these changes for the other store modules to read.
 */
import { Product } from '@/core/api/Product';
import { createChoice } from '@/core/sending/createChoice';
import { getStrings } from '@/i18n/useStrings';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { readStore, type StoreRecord } from './StoreRecord';

export const storeChanges = createRecordChanges<StoreRecord>();

/** The call only toggles. */
const follows = createChoice<boolean>({
  // The request carries no wanted state, so sending it twice would undo it.
  send: (id) => Product.updateFollowStore(id),
  neverTwice: true,
  // Reads the server's current state, the only way to tell whether a toggle is still needed.
  read: async (id) => readStore(await Product.getStoreData(id))?.isFollowed,
});

/** Shows at once, and goes back when the server does not take it. */
export const useFollowStore = (failure?: string) =>
  useSubmit(
    ({ id, isFollowed, numberOfFollower }: StoreRecord) =>
      storeChanges.attempt(
        id,
        {
          isFollowed: !isFollowed,
          numberOfFollower: Math.max(0, numberOfFollower + (isFollowed ? -1 : 1)),
        },
        () => follows.choose(id, !isFollowed),
      ),
    () => toast.show(failure ?? getStrings().somethingWentWrong),
  );
