/*
 * Ties the two profile screens to functions that import their component when called, and adds
 * their parameters to the shared `RouteParams` type by declaration merging.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The signed-in member's own profile without `userId`. */
    corvinProfile: { userId?: string } | undefined;
    corvinEditProfile: undefined;
  }
}

export const routes: Routes = {
  [screens.corvinProfile]: { load: async () => (await import('./CorvInProfileScreen')).CorvInProfileScreen },
  [screens.corvinEditProfile]: {
    load: async () => (await import('./EditCorvInProfileScreen')).EditCorvInProfileScreen,
  },
};
