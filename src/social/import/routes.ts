/*
 * Declares the params of the two social screens and maps each screen to its loader. The dynamic
 * imports keep this table from pulling in the screens' code before a loader runs.
 */
import { extraScreens } from '@/navigation/extraScreens';
import type { Routes } from '@/navigation/Routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SocialAccounts: undefined;
    SocialImport: { url?: string } | undefined;
  }
}

export const routes: Routes = {
  [extraScreens.socialAccounts]: {
    load: async () => (await import('./accounts/SocialAccountsScreen')).SocialAccountsScreen,
  },
  [extraScreens.socialImport]: {
    load: async () => (await import('./post/SocialImportScreen')).SocialImportScreen,
  },
};
