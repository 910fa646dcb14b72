/*
 * Types the parameters of the board's two screens and gives each a loader, which imports the
 * screen only when it is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinJobs: undefined;
    corvinJob: { jobId: string };
  }
}

export const routes: Routes = {
  [screens.corvinJobs]: { load: async () => (await import('./CorvInJobsScreen')).CorvInJobsScreen },
  [screens.corvinJob]: { load: async () => (await import('./CorvInJobScreen')).CorvInJobScreen },
};
