/*
 * Registers the cart screen, whose module is imported only when load is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Yourcart: undefined;
  }
}

export const routes: Routes = {
  [screens.yourcart]: { load: async () => (await import('./YourCart')).YourCart },
};
