/*
 * Ties the staff screens to their routes. Their params are merged into the shared RouteParams
 * interface, and a screen's module is imported only when its load is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /**
     * Undefined marks a route that takes no params.
     */
    UserPermissions: undefined;
    AddStaff: undefined;
    /** The staff member's user id. */
    EditPermissions: { data: string };
  }
}

export const routes: Routes = {
  [screens.UserPermissions]: { load: async () => (await import('./UserPermissions')).UserPermissions },
  [screens.AddStaff]: { load: async () => (await import('./AddStaff')).AddStaff },
  [screens.EditPermissions]: { load: async () => (await import('./EditPermissions')).EditPermissions },
};
