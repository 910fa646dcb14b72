/*
 * Maps the three report screens to loaders and merges their parameter types into the app-wide
 * RouteParams. Each screen module is imported only when its load function runs.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { AnalyticsSeries, ReportKey } from './store/AnalyticsSeries';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ReportHomePage: undefined;
    ReportsStore: { reportData?: number } | undefined;
    /**
     * Here reportData names a series, whereas for ReportsStore it is a number.
     */
    SalesStore: { reportData: ReportKey; data?: AnalyticsSeries; dayCounts?: number };
  }
}

export const routes: Routes = {
  [screens.ReportHomePage]: { load: async () => (await import('./home/ReportHomePage')).ReportHomePage },
  [screens.reportsStore]: { load: async () => (await import('./store/ReportsStore')).ReportsStore },
  [screens.salesStore]: { load: async () => (await import('./store/SalesStore')).SalesStore },
};
