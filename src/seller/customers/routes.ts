import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CustomersAllStores: undefined;
  }
}

export const routes: Routes = {
  [screens.customersAllStores]: {
    load: async () => (await import('./CustomersAllStores')).CustomersAllStores,
  },
};
