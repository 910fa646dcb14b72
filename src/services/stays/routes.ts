/*
 * Ties the stays screen names to the code that loads them and tells the type checker which params
 * each route takes. The param types hold at compile time only.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { HostApplication, StayHost } from './HostApplication';
import type { StayProperty } from './StayProperty';

/**
 * Merges into the app's shared interface, so a route name used twice with different types fails to
 * compile.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /**
     * Both 1 and "1" may arrive, so compare ids only after converting them.
     */
    StaysProperty: { id: string | number };
    StaysBookings: undefined;
    StaysHost: undefined;
    /** With the host record to correct one. */
    StaysHostApply: { host?: StayHost | null } | undefined;
    /** With the property to edit one; `app` says what hosts may offer. */
    StaysPropertyForm: { property?: StayProperty | null; app: HostApplication };
  }
}

export const routes: Routes = {
  [screens.staysProperty]: {
    // The import runs when load is called, which keeps the screen's module out of startup.
    load: async () => (await import('./guest/StaysPropertyScreen')).StaysPropertyScreen,
  },
  [screens.staysBookings]: {
    load: async () => (await import('./guest/StaysBookingsScreen')).StaysBookingsScreen,
  },
  [screens.staysHost]: { load: async () => (await import('./host/StaysHostScreen')).StaysHostScreen },
  [screens.staysHostApply]: {
    load: async () => (await import('./host/StaysHostApplyScreen')).StaysHostApplyScreen,
  },
  [screens.staysPropertyForm]: {
    load: async () => (await import('./host/StaysPropertyFormScreen')).StaysPropertyFormScreen,
  },
};
