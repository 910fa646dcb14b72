import { Stores } from '@/core/api/Stores';
import { setSearchStores, setStoreLoader, setTopSellers } from '@/core/store/slices/storeSlice';
import { readStores } from '@/market/store/StoreRecord';

import { loadList } from './loadList';

const storeList = { read: readStores, showLoader: setStoreLoader };

/** @public Kept with the other store lists. The maps have a search of their own. */
export const searchStores = (query: string) =>
  loadList({ ...storeList, request: () => Stores.searchStore(query), store: setSearchStores });

export const getTopSellers = (limit = 6) =>
  loadList({ ...storeList, request: () => Stores.getTopSellers(limit), store: setTopSellers });
