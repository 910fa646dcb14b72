/*
 * Registers the route of the seller home, which takes no params. The page's module is imported
 * when `load` is called.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    sellerHomepage: undefined;
  }
}

export const routes: Routes = {
  [screens.sellerHomepage]: {
    stack: extraScreens.sellerHome,
    load: async () => (await import('./HomePage')).HomePage,
  },
};
