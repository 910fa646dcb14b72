/*
 * Registers the two customers' pages, each imported only when its loader runs.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the shared interface; `undefined` means that the route takes no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Customers: undefined;
    CustomersAllStores: undefined;
  }
}

export const routes: Routes = {
  [screens.customers]: {
    stack: screens.menu,
    load: async () => (await import('./Customers')).Customers,
  },
  [screens.customersAllStores]: {
    load: async () => (await import('./CustomersAllStores')).CustomersAllStores,
  },
};
