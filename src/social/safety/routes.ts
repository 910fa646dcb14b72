/*
 * Registers the two screens of a content report and declares the params they take. Each screen's
 * module is imported when its `load` runs.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { ReportedContent } from './report/sendReport';

declare module '@/navigation/RouteParams' {
  // Merges into the shared interface, so `useRouteParams` can type these screens.
  interface RouteParams {
    /** `callBack` runs once the report is accepted. */
    ReportPage: (ReportedContent & { callBack?: () => void }) | undefined;
    ReportSuccessPage: undefined;
  }
}

export const routes: Routes = {
  [screens.ReportPage]: { load: async () => (await import('./report/ReportPage')).ReportPage },
  [screens.ReportSuccessPage]: {
    load: async () => (await import('./report/ReportSuccessPage')).ReportSuccessPage,
  },
};
