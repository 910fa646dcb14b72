/*
 * Adds the ride screens' params to the shared `RouteParams` type and gives each screen a loader,
 * whose dynamic import asks for the screen's module only when the loader is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CorvXHome: undefined;
    CorvXRide: { id: string | number };
    CorvXRides: undefined;
  }
}

export const routes: Routes = {
  [screens.corvXHome]: { load: async () => (await import('./home/CorvXHomeScreen')).CorvXHomeScreen },
  [screens.corvXRide]: { load: async () => (await import('./ride/RideScreen')).RideScreen },
  [screens.corvXRides]: { load: async () => (await import('./ride/MyRidesScreen')).MyRidesScreen },
};
