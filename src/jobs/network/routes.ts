import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    corvinConnections: undefined;
    corvinViewers: undefined;
  }
}

export const routes: Routes = {};
