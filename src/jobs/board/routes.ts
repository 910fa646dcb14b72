import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinJobs: undefined;
    corvinJob: { jobId: string };
    /** A new post unless `jobId` names one; with `mine` the list of the member's own. */
    corvinPostJob: { jobId?: string; mine?: boolean } | undefined;
  }
}

export const routes: Routes = {};
