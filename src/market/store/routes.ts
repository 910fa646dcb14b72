/*
 * Registers the store screen and the two affiliate screens, with the parameters they take.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the app-wide interface, so each name here must be unique or agree with its other
 * declarations.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ClassicHair: { storeId: string | number };
    AffiliateProduct: { id: string | number };
    AffiliateStore: { slug: string; name?: string };
  }
}

/**
 * Each screen is imported inside `load`, so its module is not evaluated until the route asks for
 * it.
 */
export const routes: Routes = {
  [screens.classicHair]: { load: async () => (await import('./StoreScreen')).StoreScreen },
  [extraScreens.affiliateProduct]: {
    load: async () => (await import('./affiliate/AffiliateProductScreen')).AffiliateProductScreen,
  },
  [extraScreens.affiliateStore]: {
    load: async () => (await import('./affiliate/AffiliateStoreScreen')).AffiliateStoreScreen,
  },
};
