import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinJobApplicants: { jobId: string };
    corvinRecruiter: undefined;
    corvinMyApplications: undefined;
  }
}

export const routes: Routes = {};
