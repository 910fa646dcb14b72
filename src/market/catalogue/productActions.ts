/*
 * Builds the thunks that fetch the categories, the trending categories and the product list. Each
 * gives loadList a request, a reader that turns the raw answer into records or undefined, and the
 * slice action that takes them. The product list also passes its products to the shared hearts, as
 * part of the request itself.
 */
import { Category as CategoryApi } from '@/core/api/Category';
import { Product } from '@/core/api/Product';
import type { QueryParams } from '@/core/http/apiClient';
import type { AppThunk } from '@/core/store/AppThunk';
import {
  setCategory,
  setProductLoader,
  setProductsList,
  setTrendingCategories,
} from '@/core/store/slices/productSlice';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { readProductItems } from '@/market/product/readProduct';

import { type Category, readCategory, readTrendingCategory } from './Category';
import { hearts } from './hearts';
import { loadList } from './loadList';

/** "Auto" first and "All" last, but only when the list has both. */
export function orderCategories(categories: Category[]): Category[] {
  // Found by exact name, then left out by identity: [Home, Auto, All, Art] becomes [Auto, Home,
  // Art, All], and a second "Auto" would stay in the middle.
  const auto = categories.find(({ name }) => name === 'Auto');
  const all = categories.find(({ name }) => name === 'All');
  if (!auto || !all) return categories;
  return [auto, ...categories.filter((category) => category !== auto && category !== all), all];
}

export const getCategorys = (onDone?: () => void): AppThunk<Promise<void>> =>
  loadList({
    request: CategoryApi.getAllCategory,
    read(answer) {
      // Without an array the reader gives undefined, which differs from the empty list that an
      // empty array gives.
      const list = unwrapData(answer);
      return Array.isArray(list) ? orderCategories(readList(list, readCategory)) : undefined;
    },
    store: setCategory,
    onDone,
  });

export const getTrendingCategories = (query?: QueryParams, onDone?: () => void): AppThunk<Promise<void>> =>
  loadList({
    request: () => CategoryApi.getTrendingCategories(query),
    read(answer) {
      const { data } = readRecord(answer);
      return data ? readList(data, readTrendingCategory) : undefined;
    },
    store: setTrendingCategories,
    showLoader: setProductLoader,
    onDone,
  });

export const getProductsList = (onDone?: () => void): AppThunk<Promise<void>> =>
  loadList({
    async request() {
      // Has to run before the await: asked for afterwards, it would begin when the answer is
      // already in.
      const hear = hearts.ask();
      const answer = await Product.list();
      hear(readProductItems(answer));
      return answer;
    },
    // Products are read a second time here, since the request returns the raw answer and its error
    // must be looked at first.
    read: (answer) => (readRecord(answer).error ? undefined : readProductItems(answer)),
    store: setProductsList,
    showLoader: setProductLoader,
    onDone,
  });
