/*
 * Ties the driver screens to their params and to the code that draws them. The declaration merges
 * its entries into the shared RouteParams, and the table gives each screen a loader that imports
 * its module on demand.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { CorvXApplication } from './application/CorvXApplication';
import type { DriverProfile } from './courier/DriverProfile';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    DriverHome: undefined;
    /** With the courier's profile to correct one. */
    DriverApply: { driver?: DriverProfile } | undefined;
    /** With the application to correct or renew one. */
    DriverCorvXApply: { application?: CorvXApplication } | undefined;
  }
}

/**
 * Each loader picks a named export out of the imported module, so renaming a screen component
 * means renaming it here.
 */
export const routes: Routes = {
  [screens.driverHome]: { load: async () => (await import('./home/DriverHomeScreen')).DriverHomeScreen },
  [screens.driverApply]: {
    load: async () => (await import('./courier/DriverApplyScreen')).DriverApplyScreen,
  },
  [screens.driverCorvXApply]: {
    load: async () => (await import('./application/DriverCorvXApplyScreen')).DriverCorvXApplyScreen,
  },
};
