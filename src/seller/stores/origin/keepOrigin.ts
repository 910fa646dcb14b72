import type { AppThunk } from '@/core/store/AppThunk';
import { setStoresList } from '@/core/store/slices/storeSlice';
import { type Id, sameId } from '@/lib/sameId';
import type { StoreAddress } from '@/market/store/StoreRecord';

/** Puts a saved origin on the seller's stored record, from which other screens open the store. */
export const keepOrigin =
  (storeId: Id, origin: StoreAddress): AppThunk<void> =>
  (dispatch, getState) => {
    const { allStores } = getState().storeReducer;
    dispatch(
      setStoresList(
        allStores.map((store) => (sameId(store.id, storeId) ? { ...store, StoreAddress: origin } : store)),
      ),
    );
  };
