import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    DriverHome: undefined;
    /** With the courier's profile to correct one. */
    DriverApply: { driver?: object } | undefined;
    /** With the application to correct or renew one. */
    DriverCorvXApply: { application?: object } | undefined;
  }
}

export const routes: Routes = {
  [screens.driverHome]: { load: async () => (await import('./home/DriverHomeScreen')).DriverHomeScreen },
  [screens.driverApply]: {},
  [screens.driverCorvXApply]: {},
};
