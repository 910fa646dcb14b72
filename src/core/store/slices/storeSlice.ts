/*
 * Holds three separate lists of stores and a loading flag in Redux. Each action is tied to one
 * field through `set`, so filling one list leaves the others alone.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import { fieldSetter } from '@/core/store/fieldSetter';
import type { StoreRecord } from '@/market/store/StoreRecord';

interface StoreState {
  /** The member's own stores. */
  allStores: StoreRecord[];
  searchedStores: StoreRecord[];
  topSellers: StoreRecord[];
  /**
   * One flag serves all three lists, so it can't tell which of them is loading.
   */
  loader: boolean;
}

const initialState: StoreState = { allStores: [], searchedStores: [], topSellers: [], loader: false };

export const setStoresList = createAction<StoreRecord[]>('GET_STORE_LIST');
export const setSearchStores = createAction<StoreRecord[]>('SEARCH_STORES');
export const setTopSellers = createAction<StoreRecord[]>('GET_TOP_SELLERS');
export const setStoreLoader = createAction<boolean>('STORE_LOADER');

const set = fieldSetter<StoreState>();

export const storeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(setStoresList, set('allStores'))
    .addCase(setSearchStores, set('searchedStores'))
    .addCase(setTopSellers, set('topSellers'))
    .addCase(setStoreLoader, set('loader'));
});
