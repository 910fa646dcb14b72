/*
 * Registers the explore screen under its route name and types its params. The screen's module is
 * imported only when load is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `q` is searched for at once. */
    ShopifyExplore: { q?: string } | undefined;
  }
}

export const routes: Routes = {
  [screens.ShopifyExplore]: {
    load: async () => (await import('./explore/ShopifyExploreScreen')).ShopifyExploreScreen,
  },
};
