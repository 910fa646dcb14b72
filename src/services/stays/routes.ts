import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    StaysProperty: { id: string | number };
    StaysBookings: undefined;
    StaysHost: undefined;
    /** With the host record to correct one. */
    StaysHostApply: { host?: object | null } | undefined;
    /** With the property to edit one; `app` says what hosts may offer. */
    StaysPropertyForm: { property?: object | null; app: object };
  }
}

export const routes: Routes = {
  [screens.staysProperty]: {
    load: async () => (await import('./guest/StaysPropertyScreen')).StaysPropertyScreen,
  },
  [screens.staysBookings]: {
    load: async () => (await import('./guest/StaysBookingsScreen')).StaysBookingsScreen,
  },
  [screens.staysHost]: {},
  [screens.staysHostApply]: {},
  [screens.staysPropertyForm]: {},
};
