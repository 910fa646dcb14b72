/*
 * Ties the recruiting screens to the parameters they take and to loaders for their components. The
 * declaration merges into the shared `RouteParams` interface, so it adds keys there and replaces
 * none.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** A new post unless `jobId` names one; with `mine` the list of the member's own. */
    corvinPostJob: { jobId?: string; mine?: boolean } | undefined;
    corvinJobApplicants: { jobId: string };
    corvinRecruiter: undefined;
    corvinMyApplications: undefined;
  }
}

export const routes: Routes = {
  [screens.corvinPostJob]: {
    // The dynamic import runs only when `load` is called, and the named export is then picked from
    // the module.
    load: async () => (await import('./CorvInPostJobScreen')).CorvInPostJobScreen,
  },
  [screens.corvinJobApplicants]: {
    load: async () => (await import('./CorvInJobApplicantsScreen')).CorvInJobApplicantsScreen,
  },
  [screens.corvinRecruiter]: {
    load: async () => (await import('./CorvInRecruiterScreen')).CorvInRecruiterScreen,
  },
  [screens.corvinMyApplications]: {
    load: async () => (await import('./CorvInMyApplicationsScreen')).CorvInMyApplicationsScreen,
  },
};
