/*
 * Registers the catalogue's screens with the navigation: their param types for the compiler, and
 * for the running app a loader for each. The loaders import their screen when called, so no screen
 * module is pulled in by reading this table.
 */
import type { ShopCardItem } from '@/market/home/shops/ShopCard';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { FilteredProductsParams } from './list/FilteredProductsParams';

/**
 * Merges into the shared RouteParams interface, so a screen's params are typed beside its route.
 * `undefined` stands for a screen without params, and a union with it for params that may be left
 * out.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AllCategory: undefined;
    FilteredProducts: FilteredProductsParams | undefined;
    AllStores: { stores: ShopCardItem[] } | undefined;
    AllShopsDirectory: undefined;
    EbookList: undefined;
  }
}

export const routes: Routes = {
  [screens.AllCategory]: {
    stack: screens.zibbo,
    load: async () => (await import('./categories/Allcategory')).Allcategory,
  },
  [screens.FilteredProducts]: {
    stack: screens.zibbo,
    load: async () => (await import('./list/FilteredProducts')).FilteredProducts,
  },
  [screens.AllStores]: { load: async () => (await import('./directory/StoresYouFollow')).StoresYouFollow },
  [screens.AllShopsDirectory]: {
    load: async () => (await import('./directory/AllShopsDirectory')).AllShopsDirectory,
  },
  [screens.ebookList]: { load: async () => (await import('./directory/EbookListScreen')).EbookListScreen },
};
