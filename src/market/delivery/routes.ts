/*
 * Registers the courier order screen and types its params. The screen's module is imported only
 * when `load` is called.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the shared interface, so the keys declared elsewhere stay.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** Some callers name the order's id `id`. */
    ZibboDriveOrder: { orderId?: string | number; id?: string | number } | undefined;
  }
}

export const routes: Routes = {
  [screens.zibboDriveOrder]: {
    load: async () => (await import('./tracking/ZibboDriveTrackingScreen')).ZibboDriveTrackingScreen,
  },
};
