/*
 * Declares the parameters of the three catalogue routes and imports each screen only when its
 * `load` is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { MovaroPlayback, MovaroTitle } from './MovaroTitle';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    movaroHome: undefined;
    /**
     * `id` alone must be enough to open the screen, since `title` may be absent.
     */
    movaroTitle: { id: string; title?: MovaroTitle };
    movaroPlayer: MovaroPlayback & { title: MovaroTitle };
  }
}

export const routes: Routes = {
  [screens.movaroHome]: { load: async () => (await import('./MovaroHomeScreen')).MovaroHomeScreen },
  [screens.movaroTitle]: { load: async () => (await import('./MovaroTitleScreen')).MovaroTitleScreen },
  [screens.movaroPlayer]: {
    // With the gesture off, a swipe cannot dismiss the player.
    load: async () => (await import('./MovaroPlayerScreen')).MovaroPlayerScreen,
    options: { presentation: 'fullScreenModal', animation: 'fade', gestureEnabled: false },
  },
};
