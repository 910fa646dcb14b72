/*
 * Declares the parameters of the two shipping screens and registers a loader for each.
 */
import type { StoreRecord } from '@/market/store/StoreRecord';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the shared interface, which gives useRouteParams its types for these screens.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ShippingDetail: undefined;
    /** The store whose profile is edited. A new profile has none. */
    ShippingRates: { selectedItem: StoreRecord } | undefined;
  }
}

/**
 * Each import runs only when its load is called.
 */
export const routes: Routes = {
  [screens.ShippingDetail]: { load: async () => (await import('./ShippingDetail')).ShippingDetail },
  [screens.shippingRates]: { load: async () => (await import('./ShippingRates')).ShippingRates },
};
