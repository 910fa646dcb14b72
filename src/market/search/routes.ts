/*
 * Registers the search screen, which takes no parameters, in the `screens.zibbo` stack and imports
 * its module only when `load` is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ZibboSearchScreen: undefined;
  }
}

export const routes: Routes = {
  [screens.ZibboSearchScreen]: {
    stack: screens.zibbo,
    load: async () => (await import('./ZibboSearchScreen')).ZibboSearchScreen,
  },
};
