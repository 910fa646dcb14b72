/*
 * Registers the Orders screen, which takes no parameters and is imported only when it is loaded.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Orders: undefined;
  }
}

export const routes: Routes = {
  [screens.Orders]: { load: async () => (await import('./Orders')).Orders },
};
