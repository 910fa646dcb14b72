/*
 * Adds the params of the lock routes to the shared `RouteParams` interface by declaration merging,
 * and gives each route a loader. A page is imported only when its `load` runs, which resolves to
 * the component and not the module.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    'security-flow': { email?: string } | undefined;
    EnablePin:
      | {
          type?: 'init' | 'confirm' | 'validate';
          biometryType?: string;
          /**
           * The first entry, handed to `confirm` for comparison.
           */
          pinChoose?: string;
          /**
           * Set after two entries that differ, to show the alert.
           */
          isVerifyFail?: boolean;
        }
      | undefined;
    /** `pinSecurity` says that a PIN is stored. It never holds the PIN. */
    EnableSetting: { type?: 'validate'; biometryType?: string; pinSecurity?: 'stored' } | undefined;
  }
}

export const routes: Routes = {
  [screens.SecurityFlow]: { load: async () => (await import('./flow/SecurityFlowPage')).SecurityFlowPage },
  [screens.EnablePin]: { load: async () => (await import('./pages/EnablePinPage')).EnablePinPage },
  [screens.EnableSetting]: {
    load: async () => (await import('./pages/EnableSettingPage')).EnableSettingPage,
  },
};
