import { Stores } from '@/core/api/Stores';
import {
  setSearchStores,
  setStoreLoader,
  setStoresList,
  setTopSellers,
} from '@/core/store/slices/storeSlice';
import { readStores } from '@/market/store/StoreRecord';

import { loadList } from './loadList';

const storeList = { read: readStores, showLoader: setStoreLoader };

/**
 * The member's own stores.
 * @public For the seller's screens.
 */
export const getStoresList = (onDone?: () => void) =>
  loadList({ ...storeList, request: Stores.list, store: setStoresList, onDone });

/** @public For the maps. */
export const searchStores = (query: string) =>
  loadList({ ...storeList, request: () => Stores.searchStore(query), store: setSearchStores });

export const getTopSellers = (limit = 6) =>
  loadList({ ...storeList, request: () => Stores.getTopSellers(limit), store: setTopSellers });
