/*
 * Maps two screen names to loaders that import the screen's module when called, and declares both
 * routes as taking no parameters.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinConnections: undefined;
    corvinViewers: undefined;
  }
}

export const routes: Routes = {
  [screens.corvinConnections]: {
    load: async () => (await import('./CorvInConnectionsScreen')).CorvInConnectionsScreen,
  },
  [screens.corvinViewers]: {
    load: async () => (await import('./CorvInViewersScreen')).CorvInViewersScreen,
  },
};
