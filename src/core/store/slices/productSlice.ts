/*
 * Holds the product side of the market in Redux: the wishlist, the product list, two kinds of
 * category and a loading flag. The wishlist action works out its next list from the present one,
 * while the others go through `set`, which is given the one field that each action is about.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import { fieldSetter } from '@/core/store/fieldSetter';
import { isRecord } from '@/lib/read';
import { sameId } from '@/lib/sameId';
import type { Category, TrendingCategory } from '@/market/catalogue/Category';
import type { ProductRecord } from '@/market/product/ProductRecord';

interface ProductState {
  wishListData: ProductRecord[];
  allProducts: ProductRecord[];
  loader: boolean;
  categorys: Category[];
  trendingCategories: TrendingCategory[];
}

const initialState: ProductState = {
  wishListData: [],
  allProducts: [],
  loader: false,
  categorys: [],
  trendingCategories: [],
};

/** Toggles: adds the product to the wishlist, or takes it off when it is there. */
export const setWishList = createAction<ProductRecord>('SET_WISHLIST');
export const setProductsList = createAction<ProductRecord[]>('GET_ALL_PRODUCTS');
export const setProductLoader = createAction<boolean>('PRODUCT_LOADER');
export const setCategory = createAction<Category[]>('GET_CATEGORY');
export const setTrendingCategories = createAction<TrendingCategory[]>('GET_TRENDING_CATEGORIES');

const set = fieldSetter<ProductState>();

export const productReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(setWishList, (state, { payload: product }) => {
      // Reading `id` from a payload such as null would throw, so the wishlist stays as it is.
      if (!isRecord(product)) return;
      const others = state.wishListData.filter(({ id }) => !sameId(id, product.id));
      // A shorter list means that the product was there. With ids 1 and 2 held, toggling 2 leaves
      // 1, and toggling 3 gives 1, 2, 3.
      state.wishListData = others.length < state.wishListData.length ? others : [...others, product];
    })
    .addCase(setProductsList, set('allProducts'))
    .addCase(setProductLoader, set('loader'))
    .addCase(setCategory, set('categorys'))
    .addCase(setTrendingCategories, set('trendingCategories'));
});
