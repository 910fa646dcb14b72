/*
 * Registers the profile completion screen, which takes no params and is imported only when its
 * load is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CompleteProfile: undefined;
  }
}

export const routes: Routes = {
  [screens.completeProfile]: {
    load: async () => (await import('./complete/CompleteYourProfile')).CompleteYourProfile,
  },
};
