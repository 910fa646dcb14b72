import { Stores } from '@/core/api/Stores';
import type { AppThunk } from '@/core/store/AppThunk';
import { setStoresList } from '@/core/store/slices/storeSlice';
import type { ChangedFields } from '@/lib/createRecordChanges';
import type { Id } from '@/lib/sameId';

import { readStores, type StoreRecord } from './StoreRecord';
import { storeChanges } from './useFollowStore';

const asChanged = (stores: readonly StoreRecord[]) =>
  stores.filter(({ id }) => !storeChanges.records.get()[id]?.fields.isGone).map(storeChanges.latest);

let lastAsked = 0;
let lastShown = 0;

/** Several screens load the member's own stores, into one list. A late answer undoes neither a newer one nor a change. */
export const loadOwnStores = (): AppThunk => async (dispatch) => {
  const asked = ++lastAsked;
  const hear = storeChanges.ask();
  const stores = readStores(await Stores.list());
  hear(stores);
  if (asked < lastShown) return;
  lastShown = asked;
  dispatch(setStoresList(asChanged(stores)));
};

/** Puts what the server has agreed to on the member's stored record, from which other screens open the store. */
export const noteOwnStore =
  (id: Id, fields: ChangedFields<StoreRecord>): AppThunk<void> =>
  (dispatch, getState) => {
    storeChanges.note(id, fields);
    dispatch(setStoresList(asChanged(getState().storeReducer.allStores)));
  };
