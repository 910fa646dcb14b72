/*
 * Declares the menu tab and the admin screen as routes without parameters, and imports each page
 * dynamically when its `load` runs.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    MenuTab: undefined;
    AdminScreen: undefined;
  }
}

export const routes: Routes = {
  [screens.menuTab]: { stack: screens.menu, load: async () => (await import('./MenuPage')).MenuPage },
  [screens.admin]: { load: async () => (await import('./admin/AdminScreen')).AdminScreen },
};
