import type { OrganisationKind } from '@/jobs/client/CorvInCompany';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinCompany: { companyId: string; kind?: OrganisationKind };
  }
}

export const routes: Routes = {};
