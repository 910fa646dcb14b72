import type { StoreRecord } from '@/market/store/StoreRecord';
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Stores: undefined;
    /** Without a store it creates one. */
    Addstore: { data?: StoreRecord } | undefined;
  }
}

export const routes: Routes = {
  [screens.stores]: {
    stack: extraScreens.sellerHome,
    load: async () => (await import('./list/StoresScreen')).StoresScreen,
  },
  [screens.addstore]: {
    load: async () => (await import('./editor/ZibbosSellerAddStorePage')).ZibbosSellerAddStorePage,
  },
};
