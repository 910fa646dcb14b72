/*
 * Registers the company screen with the navigation: its parameters are merged into the shared
 * RouteParams, and its code is imported only when the route is loaded.
 */
import type { OrganisationKind } from '@/jobs/client/CorvInCompany';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinCompany: { companyId: string; kind?: OrganisationKind };
  }
}

export const routes: Routes = {
  [screens.corvinCompany]: {
    load: async () => (await import('./CorvInCompanyScreen')).CorvInCompanyScreen,
  },
};
