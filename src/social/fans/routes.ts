/*
 * Registers the fans screen, imported only when `load` runs, and adds its optional `tab` to the
 * app-wide route parameters.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CorvantaFans: { tab?: 'creator' } | undefined;
  }
}

export const routes: Routes = {
  [screens.corvantaFans]: { load: async () => (await import('./screen/FansScreen')).FansScreen },
};
