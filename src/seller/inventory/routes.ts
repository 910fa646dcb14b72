/*
 * Registers the inventory screen, which takes no parameters, and imports its code only when `load`
 * is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Inventory: undefined;
  }
}

export const routes: Routes = {
  [screens.inventory]: { load: async () => (await import('./Inventory')).Inventory },
};
