/*
 * Ties the live screens to loaders that import a page only when called, and adds their params to
 * the shared RouteParams.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    GoLive: undefined;
    /**
     * The id may be a number, as in the sample from a push.
     */
    LiveViewer: { liveId: string | number; hostName?: string; title?: string };
  }
}

export const routes: Routes = {
  [screens.goLive]: { load: async () => (await import('./host/GoLivePage')).GoLivePage },
  [screens.liveViewer]: { load: async () => (await import('./LiveViewerPage')).LiveViewerPage },
};
